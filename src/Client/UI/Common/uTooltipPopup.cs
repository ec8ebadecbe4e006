using Host;

[Pending("tooltips")]
public class uTooltipPopup : UIBase
{
    public enum eTooltipContentsType
    {
        UnitInfo, EquipItemInfo, NormalItemInfo, LearningBookInfo, UnitStoryInfo, RelationStoryInfo, SkillInfo, UnitItemInfo,
        DungeonStoryInfo, HeroDamageArmorTypeInfo, SimpleInfo, SimpleInfoDark, BuffInfo,
    }
}
