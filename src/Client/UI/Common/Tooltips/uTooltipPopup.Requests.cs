using Qel.Objects;
using Qel.Shared;
using DataSetType = TooltipPopupData.DataSetType;
using Buff = Qel.Objects.Buff;
using EquipItem = Qel.Objects.EquipItem;
using Hero = Qel.Objects.Hero;

// Requests for what callers have in their hands.
public partial class uTooltipPopup
{
    public static TooltipPopupData MakeTooltipPopupData(eTooltipContentsType type, long uniqueId) =>
        Make(type, DataSetType.UniqueId) with { uniqueId_ = uniqueId };

    public static TooltipPopupData MakeTooltipPopupData(eTooltipContentsType type, int tableIndex, int level, int evolve) =>
        Make(type, DataSetType.TableIndex) with { tableIndex_ = tableIndex, level_ = level, evolve_ = evolve };

    public static TooltipPopupData MakeTooltipPopupData(eTooltipContentsType type, int tableIndex) =>
        Make(type, DataSetType.TableIndex) with { tableIndex_ = tableIndex };

    public static TooltipPopupData MakeTooltipPopupData(eTooltipContentsType type, int tableIndex, bool enableSelectOption) =>
        Make(type, DataSetType.TableIndex) with { tableIndex_ = tableIndex, enableSelectOption_ = enableSelectOption };

    public static TooltipPopupData MakeTooltipPopupData(
        eTooltipContentsType type,
        UnitTable unitTable,
        SkillTable skillTable,
        bool isRaidBoss
    ) => Make(type, DataSetType.None) with { unitTable = unitTable, skillTable = skillTable, isRaidBoss_ = isRaidBoss };

    public static TooltipPopupData MakeTooltipPopupData(eTooltipContentsType type, Hero hero, SkillTable skillTable, bool isRaidBoss) =>
        Make(type, DataSetType.Hero) with { hero_ = hero, skillTable = skillTable, isRaidBoss_ = isRaidBoss };

    public static TooltipPopupData MakeTooltipPopupData(eTooltipContentsType type, Hero hero) =>
        Make(type, DataSetType.Hero) with { hero_ = hero };

    public static TooltipPopupData MakeTooltipPopupData(eTooltipContentsType type, HeroProfile heroProfile) =>
        Make(type, DataSetType.HeroProfile) with { heroProfile_ = heroProfile };

    public static TooltipPopupData MakeTooltipPopupData(eTooltipContentsType type, HeroBrief heroBrief) =>
        Make(type, DataSetType.HeroBrief) with { heroBrief_ = heroBrief };

    public static TooltipPopupData MakeTooltipPopupData(eTooltipContentsType type, EquipItem equipItem) =>
        Make(type, DataSetType.EquipItem) with { equipItem_ = equipItem };

    public static TooltipPopupData MakeTooltipPopupData(eTooltipContentsType type, UnitTable unitTable, bool isHeroDamageType) =>
        Make(type, DataSetType.None) with { unitTable = unitTable, isHeroDamageType_ = isHeroDamageType };

    public static TooltipPopupData MakeTooltipPopupData(eTooltipContentsType type, string title, string desc) =>
        Make(type, DataSetType.None) with { title_ = title, desc_ = desc };

    public static TooltipPopupData MakeTooltipPopupData(eTooltipContentsType type, Buff? buff) =>
        Make(type, DataSetType.None) with { buff_ = buff };

    private static TooltipPopupData Make(eTooltipContentsType type, DataSetType set)
    {
        var data = new TooltipPopupData();
        data.Reset();
        (data.contensType_, data.eDataSetType_) = (type, set);
        return data;
    }
}
