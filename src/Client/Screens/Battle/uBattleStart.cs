using Host;

[Template("uis/kor/battle/battlestart", Frame.Bare)]
[Pending("the banner at the start of a battle")]
public class uBattleStart : UIBase;
