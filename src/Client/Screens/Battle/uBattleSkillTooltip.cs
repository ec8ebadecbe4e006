using Host;

[Template("uis/kor/common/tooltip_skill", Frame.Bare)]
[Pending("what a skill does, shown in battle")]
public class uBattleSkillTooltip : UIBase;
