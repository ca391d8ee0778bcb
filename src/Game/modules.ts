// Every module whose classes are found by name. What is missing here does not exist for the game.
import '#core/Module/Alert/AlertPanel';
import '#core/Module/Tips/GeneralTips';
import '#core/Module/Tips/RuleTips';
import '#core/Module/Tips/ScrollTips';
import './Manager/LoginMrg';
import './Module/Loading/CadpaPanel';
import './Module/Loading/HealthPanel';
import './Module/Loading/LoadingPanel';
import './Module/Login/LoginPanel';
import './Module/Login/NoticePanel';
import './Module/Login/ServerListPanel';
