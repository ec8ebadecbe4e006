using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;
using static Kit;

/// <summary>What a piece of equipment gives: its own status, its options, or the skill of a keepsake.</summary>
public class uTooltipPopup_EquipItemStatInfo : QelUIScenelet, ILook
{
    private const int Lines = 5, OptionGrowth = 10;

    [Ui] private QelText baseStatType_;
    [Ui] private QelText baseStatValue_;
    [Ui] private QelText optionTypeName_;
    [Ui] private Image optionTypeIcon_;
    [Ui] private List<QelText> extraStatTypeList_;
    [Ui] private List<QelText> extraStatValueList_;
    [Ui] private SceneObject lineObj1_;
    [Ui] private SceneObject lineObj2_;
    [Ui] private SceneObject privateItemObj_;
    [Ui] private Image skillIcon_;
    [Ui] private QelText skillName_;
    [Ui] private QelText skillDesc_;

    private UnitTable? defaultUnitTable_;

    public void Init(Qel.Objects.EquipItem equip)
    {
        Reset();
        if (equip.ItemTable is not { } item || ItemHelper.IsEquipMaterialItem(item)) return;
        var row = EquipItemTable.GetData(item.TypeValue);
        if (item.eSubType == ItemSubType.Private)
        {
            ShowPrivate(row, 0);
            return;
        }
        ShowLines();
        if (row.eOptionType != OptionType.None) ShowOption(row.eOptionType);
        ShowBase(equip.GetBaseStatusType(), equip.AttackType, equip.GetBaseStatusValue());
        for (int i = 0; i < Lines && i < equip.GetExtraStatusCount(); i++)
        {
            var type = equip.GetExtraStatusType(i);
            ShowExtra(
                i,
                Utill.GetOptionString(type, equip.AttackType),
                ItemHelper.GetValueTypeOfStatus(equip.GetExtraStatusValue(i), type, equip.GetOptionTable(i)?.Rate ?? false)
            );
        }
    }

    /// <summary>What a piece can have that nobody has made yet.</summary>
    public void Init(ItemTable item)
    {
        Reset();
        if (ItemHelper.IsEquipMaterialItem(item)) return;
        var row = EquipItemTable.GetData(item.TypeValue);
        if (item.eSubType == ItemSubType.Private)
        {
            ShowPrivate(row, 0);
            return;
        }
        ShowLines();
        if (row.eOptionType != OptionType.None) ShowOption(row.eOptionType);
        ShowBase(row.eStatusType, row.eAttackType, row.StatValue);
        int[] options =
        [
            .. ((int[])[row.OptionGroup1, row.OptionGroup2, row.OptionGroup3, row.OptionGroup4, row.OptionGroup5]).Where(static key =>
                key != -1
            ),
        ];
        for (int i = 0; i < options.Length; i++)
        {
            if (EquipOptionTable.table_.FindData(options[i]) is not { } option) continue;
            float low = ValueOf(option, row.ItemGrade),
                high = low * (StatusTable.GetData(OptionGrowth).Value * ItemConst.GetMaxOptionLevel(0, i) + 1);
            ShowExtra(i, Utill.GetOptionString(option.eStatusType, row.eAttackType), $"{Text(low)} ~ {Text(high)}");

            string Text(float value) => ItemHelper.GetValueTypeOfStatus(value, option.eStatusType, option.Rate);
        }
    }

    private void Reset()
    {
        privateItemObj_.SetActive(false);
        baseStatType_.text = baseStatValue_.text = optionTypeName_.text = "";
        baseStatType_.Transform.Parent!.SceneObject.SetActive(false);
        optionTypeIcon_.SceneObject.SetActive(false);
        optionTypeName_.Transform.Parent!.SceneObject.SetActive(false);
        for (int i = 0; i < Lines; i++) ShowExtra(i, "", "");
        lineObj1_.SetActive(false);
        lineObj2_.SetActive(false);
    }

    private void ShowLines()
    {
        lineObj1_.SetActive(true);
        lineObj2_.SetActive(true);
    }

    private void ShowOption(OptionType type)
    {
        optionTypeName_.text = ItemHelper.GetEquipOptionTypeName(type);
        optionTypeIcon_.Sprite = CommonSprites.GetEquipOptionType(type);
        optionTypeIcon_.SceneObject.SetActive(true);
        optionTypeName_.Transform.Parent!.SceneObject.SetActive(true);
    }

    private void ShowBase(StatusType type, AttackType attack, float value)
    {
        baseStatType_.text = Utill.GetOptionString(type, attack);
        baseStatValue_.text = IsPercent(type) ? $"{value:F2}%" : Utill.GetNumericString((int)value);
        baseStatType_.Transform.Parent!.SceneObject.SetActive(true);
    }

    // A line without text leaves no gap.
    private void ShowExtra(int line, string type, string value)
    {
        (extraStatTypeList_[line].text, extraStatValueList_[line].text) = (type, value);
        extraStatTypeList_[line].Transform.Parent!.SceneObject.SetActive(type.Length > 0);
    }

    private void ShowPrivate(EquipItemTable row, long heroId)
    {
        var skill = SkillTable.GetData(row.SkillIndex);
        privateItemObj_.SetActive(skill.Index >= 1);
        if (skill.Index < 1) return;
        ShowBase(row.eStatusType, row.eAttackType, row.StatValue);
        QelIcon?.GetIcon("skill", skill.Picture(), skillIcon_);
        skillName_.text = skill.SkillName.zorLevelString();
        skillDesc_.text = SkillOf(row, skill, heroId);
    }

    private string SkillOf(EquipItemTable row, SkillTable skill, long heroId)
    {
        if (heroId >= 1 && Qel.Logics.Hero.instance.GetHero(heroId) is { } hero)
            return SkillHelper.GetSkillTooltip(hero, skill, 1, hero.GetEquipItem(ItemSubType.Private)?.GetExtraStatusLevel(0) ?? 1);
        var unit = row.Only > 0 && UnitTable.GetData(row.Only) is { Index: > 0 } owner ? owner : defaultUnitTable_ ??= UnitTable.GetData(1);
        return SkillHelper.GetSkillTooltip(null, unit, skill, 1, 1);
    }

    private static float ValueOf(EquipOptionTable option, int evolve) =>
        evolve switch
        {
            1 => option.Star1_Value,
            2 => option.Star2_Value,
            3 => option.Star3_Value,
            4 => option.Star4_Value,
            5 => option.Star5_Value,
            6 => option.Star6_Value,
            _ => 0,
        };

    private static bool IsPercent(StatusType type) =>
        type
            is StatusType.AttackPenRate
                or StatusType.MagicPenRate
                or StatusType.CriticalProb
                or StatusType.AttackDamageReduce
                or StatusType.MagicDamageReduce
                or StatusType.MoveSpeed
                or StatusType.AttackSpeed
                or StatusType.DodgeProb;

    Box ILook.Look()
    {
        extraStatValueList_ = [];
        return Column([
            Pair(out baseStatType_, out baseStatValue_, Letters.Large), Divider().As(out lineObj1_),
            Row(Picture(out optionTypeIcon_, size: 26), Label(out optionTypeName_).Tint(Theme.Gold).Grow()), Divider().As(out lineObj2_),
            .. Several(out extraStatTypeList_, Lines, Extra),
            Row(Picture(out skillIcon_, size: 64), Column(Heading(out skillName_), Paragraph(out skillDesc_)).Tight())
                .Top()
                .On("inset")
                .Padded()
                .As(out privateItemObj_)]).Tight();
    }

    private Box Extra(out QelText type, int i)
    {
        var pair = Pair(out type, out var value, Letters.Body);
        extraStatValueList_.Add(value);
        return pair;
    }

    private static Box Pair(out QelText type, out QelText value, Letters size) =>
        Row(Label(out type).Sized(size).Grow(), Value(out value).Sized(size).Tint(QelColor.UpDeltaColor).Right());
}
