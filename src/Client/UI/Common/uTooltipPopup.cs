using Host;

[Pending("tooltips")]
public class uTooltipPopup : UIBase
{
    public enum eTooltipContentsType
    {
        UnitInfo, EquipItemInfo, NormalItemInfo, LearningBookInfo, UnitStoryInfo, RelationStoryInfo, SkillInfo, UnitItemInfo,
        DungeonStoryInfo, HeroDamageArmorTypeInfo, SimpleInfo, SimpleInfoDark, BuffInfo,
    }

    [Pending("tooltips")]
    public static void OpenUI(TooltipPopupData tooltipData, bool isMulti) => Pending.Note();

    public static TooltipPopupData MakeTooltipPopupData(eTooltipContentsType type, Qel.Objects.Buff buff)
    {
        var data = new TooltipPopupData();
        data.Reset();
        (data.contensType_, data.buff_) = (type, buff);
        return data;
    }
}
