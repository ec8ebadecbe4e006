using Host;

[Template("uis/kor/battle/wavestart", Frame.Bare)]
[Pending("the banner of a wave")]
public class uBattleWaveStart : UIBase;
