using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;

/// <summary>What a piece of equipment gives: its own status, its options, or the skill of a keepsake.</summary>
public class uTooltipPopup_EquipItemStatInfo : QelUIScenelet, IDesigned
{
    private const int Lines = 5, OptionGrowth = 10;

    [Ui] private QelText baseStatType_;
    [Ui] private QelText baseStatValue_;
    [Ui] private QelText optionTypeName_;
    [Ui] private Image optionTypeIcon_;
    [Ui(Lines)] private List<QelText> extraStatTypeList_ = [];
    [Ui(Lines)] private List<QelText> extraStatValueList_ = [];
    [Set] private SceneObject lineObj1_ = null!;
    [Set] private SceneObject lineObj2_ = null!;
    [Set] private SceneObject privateItemObj_ = null!;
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
            ShowExtra(i, Utill.GetOptionString(type, equip.AttackType), ItemHelper.GetValueTypeOfStatus(equip.GetExtraStatusValue(i), type, equip.GetOptionTable(i)?.Rate ?? false));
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
        int[] options = [.. ((int[])[row.OptionGroup1, row.OptionGroup2, row.OptionGroup3, row.OptionGroup4, row.OptionGroup5]).Where(static key => key != -1)];
        for (int i = 0; i < options.Length; i++)
        {
            if (EquipOptionTable.table_.FindData(options[i]) is not { } option) continue;
            float low = ValueOf(option, row.ItemGrade), high = low * (StatusTable.GetData(OptionGrowth).Value * ItemConst.GetMaxOptionLevel(0, i) + 1);
            ShowExtra(i, Utill.GetOptionString(option.eStatusType, row.eAttackType), $"{Text(low)} ~ {Text(high)}");

            string Text(float value) => ItemHelper.GetValueTypeOfStatus(value, option.eStatusType, option.Rate);
        }
    }

    public void Reset()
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
        QelIcon?.GetIcon("skill", skill.SkillIcon, skillIcon_);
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

    private static float ValueOf(EquipOptionTable option, int evolve) => evolve switch
    {
        1 => option.Star1_Value, 2 => option.Star2_Value, 3 => option.Star3_Value, 4 => option.Star4_Value, 5 => option.Star5_Value, 6 => option.Star6_Value,
        _ => 0,
    };

    private static bool IsPercent(StatusType type) => type is StatusType.AttackPenRate or StatusType.MagicPenRate or StatusType.CriticalProb
        or StatusType.AttackDamageReduce or StatusType.MagicDamageReduce or StatusType.MoveSpeed or StatusType.AttackSpeed or StatusType.DodgeProb;

    void IDesigned.Design()
    {
        TooltipLooks.Column(SceneObject, 5, default);
        Pair("base", baseStatType_, baseStatValue_, 24, 20);
        lineObj1_ = TooltipLooks.Line(SceneObject, nameof(lineObj1_));
        var option = TooltipLooks.Row(new SceneObject("option", SceneObject, ui: true), SceneObject, 26);
        optionTypeIcon_.Put(option, Alignment.MiddleLeft, 0, 0, 26, 26);
        Looks.Show(optionTypeIcon_, null);
        optionTypeName_.Fill(option, 34, 0, 0, 0);
        Looks.Write(optionTypeName_, TextRole.Label, 17, Alignment.MiddleLeft, Theme.Gold);
        lineObj2_ = TooltipLooks.Line(SceneObject, nameof(lineObj2_));
        for (int i = 0; i < Lines; i++) Pair("extra", extraStatTypeList_[i], extraStatValueList_[i], 21, 16);

        privateItemObj_ = TooltipLooks.Row(new SceneObject(nameof(privateItemObj_), SceneObject, ui: true), SceneObject, 132);
        Looks.Panel(privateItemObj_, "inset");
        skillIcon_.Put(privateItemObj_, Alignment.UpperLeft, 12, -12, 64, 64);
        Looks.Show(skillIcon_, null);
        skillName_.Band(privateItemObj_, 10, 26, 90, 12);
        TooltipLooks.Title(skillName_, 19);
        skillDesc_.Fill(privateItemObj_, 90, 38, 12, 8);
        TooltipLooks.Body(skillDesc_, 16);
    }

    private void Pair(string name, QelText type, QelText value, float height, float size)
    {
        var line = TooltipLooks.Row(new SceneObject(name, SceneObject, ui: true), SceneObject, height);
        type.Fill(line, 0, 0, 170, 0);
        Looks.Write(type, TextRole.Label, size, Alignment.MiddleLeft);
        value.Fill(line, 180, 0, 0, 0);
        Looks.Write(value, TextRole.Value, size, Alignment.MiddleRight, Color.Hex("7DE040"));
    }
}
