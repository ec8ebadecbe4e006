using Host;

[Template("uis/kor/battle/battlemoving", Frame.Bare)]
[Pending("the sign on the way between two rounds")]
public class uBattleMoving : UIBase;
