using Host;
using Qel.Consts;
using Qel.Helpers;
using Qel.Shared;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;
using HeroHelper = Qel.Helpers.HeroHelper;
using Piece = Qel.Objects.EquipItem;

/// <summary>The options of a piece; a keepsake has a skill in their place.</summary>
public class uHeroDetails_Equipment_Properties : QelUIScenelet, ILook
{
    private const int Options = 5;

    [Ui] private SceneObject sameOptionType_, diffOptionType_, optionType_;
    [Ui] private QelText optionTypeText_, itemDesc_;
    [Ui] private Image optionTypeImage_;
    [Ui] private List<uHeroDetails_Equipment_OptionStatInfo> statList_;

    private Piece? equipItem_;

    Box ILook.Look() => Column(
        Row(
                Picture(out optionTypeImage_, size: 28),
                Value(out optionTypeText_).Grow(),
                Picture("check", 24).As(out sameOptionType_),
                Picture("close", 24).As(out diffOptionType_)
            )
            .As(out optionType_),
        Arrange(Several(out statList_, Options)), Note(out itemDesc_)).Tight();

    protected virtual Box Arrange(Box[] values) => Column(values).Tight();

    protected override void OnEnabled() => Listen<EquipReforceResultDirection>(message =>
    {
        if (message.isDirection) SetStats();
    });

    protected override void OnDisabled() => ListenNoMore();

    public void Show(Piece? piece)
    {
        equipItem_ = piece;
        SceneObject.SetActive(piece is not null && !AutoEquip.IsKeepsake(piece));
        if (piece is not { EquipItemTable: { } row, ItemTable: { } item }) return;
        optionType_.SetActive(row.eOptionType != OptionType.None);
        if (row.eOptionType != OptionType.None) optionTypeText_.text = ItemHelper.GetEquipOptionTypeName(row.eOptionType);
        if (row.eOptionType != OptionType.None) Looks.Show(optionTypeImage_, CommonSprites.GetEquipOptionType(row.eOptionType));
        itemDesc_.SetLevelString(item.ItemDesc);
        SetSameOption(true, false);
        SetStats();
    }

    /// <summary>Leaves out the story, where it stands beside the piece itself.</summary>
    public void LeaveOutStory() => itemDesc_.SceneObject.SetActive(false);

    public void SetStats()
    {
        for (int i = 0; i < statList_.Count; i++)
        {
            bool has = equipItem_?.GetOptionTable(i) is { Index: > 0 };
            statList_[i].SceneObject.SetActive(has);
            if (has) statList_[i].Init(equipItem_!, i);
        }
    }

    public void SetSameOption(bool notUse, bool isSame)
    {
        sameOptionType_.SetActive(!notUse && isSame);
        diffOptionType_.SetActive(!notUse && !isSame);
    }

    public void SetOptionValueCheck(Piece worn)
    {
        for (int i = 0; i < statList_.Count; i++)
        {
            if (equipItem_?.GetOptionTable(i) is not { Index: > 0 } || worn.GetOptionTable(equipItem_.GetExtraStatusType(i)) is null)
                continue;
            float gain = equipItem_.GetExtraStatusValue(i) - worn.GetExtraStatusValue(equipItem_.GetExtraStatusType(i));
            if (gain != 0) statList_[i].SetArrow(gain > 0);
        }
    }
}

public class uHeroDetails_Equipment_OptionStatInfo : Component, ILook
{
    private const int CappedText = Texts.AtItsLimit;

    [Ui] private QelText optionName_, optionValue_;
    [Ui] private SceneObject maxObj_, increaseObj_, decreaseObj_;

    Box ILook.Look() => Row(Label(out optionName_).Grow(), Note(MaxText).Tint(Theme.Gold).As(out maxObj_),
        Picture("up", 20).As(out increaseObj_), Picture("down", 20).As(out decreaseObj_), Label(out optionValue_).Right());

    public void Init(Piece piece, int optionIndex)
    {
        var type = piece.GetExtraStatusType(optionIndex);
        bool capped = AutoEquip.IsCapped(piece, optionIndex);
        string format = capped ? CappedText.zorSystemString() : "{0}";
        maxObj_.SetActive(capped);
        optionName_.text = string.Format(format, Utill.GetOptionString(type, piece.AttackType));
        optionValue_.text = string.Format(
            format,
            ItemHelper.GetValueTypeOfStatus(piece.GetExtraStatusValue(optionIndex), type, piece.GetOptionTable(optionIndex)!.Rate)
        );
        increaseObj_.SetActive(false);
        decreaseObj_.SetActive(false);
    }

    public void SetArrow(bool isUp) => (isUp ? increaseObj_ : decreaseObj_).SetActive(true);
}

/// <summary>Who may wear a piece.</summary>
public class uHeroDetails_Equipment_EquipPossible : Component, ILook
{
    [Ui] private Image battleIcon_;
    [Ui] private SceneObject notCondition_;
    [Ui] private QelText possibleHeroName_;

    Box ILook.Look() =>
        Row(Picture(out battleIcon_, size: 24), Note("HeroInfo.anybody").As(out notCondition_), Note(out possibleHeroName_)).Tight().Left();

    public void Init(Piece? piece)
    {
        bool ordinary = piece is not null && ItemRules.IsSlot(piece.EquipSlotType) && !AutoEquip.IsKeepsake(piece);
        bool byClass = ordinary && piece!.BattleType != BattleType.None;
        notCondition_.SetActive(ordinary && !byClass);
        battleIcon_.SceneObject.SetActive(byClass);
        if (byClass) Looks.Show(battleIcon_, CommonSprites.GetCardBattleType(piece!.BattleType));
        possibleHeroName_.text = byClass ? HeroHelper.GetHeroTypeName(piece!.BattleType)
            : UnitTable.table_.FindData(piece?.EquipItemTable?.Only ?? -1)?.Name.zorLevelString() ?? "";
    }
}

/// <summary>The skill of a keepsake.</summary>
public class uHeroDetails_Equipment_SkillInfo : QelUIScenelet, ILook
{
    private const int AnyUnit = 1;

    [Ui] private Image skillImg_;
    [Ui] private QelText skillLevel_, skillName_, skillDesc_, itemDesc_;
    [Ui] private UIProgressbar skillExpBar_;
    [Ui] private SceneObject maxObj_, skill_;

    private long heroId_;
    private Piece? equipItem_;

    Box ILook.Look() => Column(Column(
        Row(
            Picture(out skillImg_, size: 56),
            Column(
                    Row(Value(out skillName_).Grow(), Note(MaxText).Tint(Theme.Gold).As(out maxObj_), Label(out skillLevel_)),
                    Gauge(out skillExpBar_)
                )
                .Tight()
        ),
        Paragraph(out skillDesc_)).As(out skill_), Note(out itemDesc_));

    protected override void OnEnabled() => Listen<EquipReforceResultDirection>(message =>
    {
        if (message.isDirection) Show(equipItem_, heroId_);
    });

    protected override void OnDisabled() => ListenNoMore();

    public void LeaveOutStory() => itemDesc_.SceneObject.SetActive(false);

    public void Show(Piece? piece, long heroId)
    {
        (equipItem_, heroId_) = (piece, heroId);
        SceneObject.SetActive(piece is not null && AutoEquip.IsKeepsake(piece));
        if (piece is not { EquipItemTable: { } row, ItemTable: { } item } || !AutoEquip.IsKeepsake(piece)) return;
        itemDesc_.SetLevelString(item.ItemDesc);
        var skill = SkillTable.table_.FindData(row.SkillIndex);
        skill_.SetActive(skill is not null);
        if (skill is null) return;
        int level = Math.Max(1, piece.GetExtraStatusLevel(0)), cap = ItemConst.GetMaxOptionLevel(piece.Transcend, 0);
        QelIcon?.GetIcon(skill.SkillIconFolder, skill.Picture(), skillImg_);
        skillLevel_.SetSystemString(LevelText, level);
        skillName_.SetLevelString(skill.SkillName);
        skillDesc_.text = HeroOf(piece.HeroId > 0 ? piece.HeroId : heroId) is { } hero
            ? SkillHelper.GetSkillTooltip(hero, skill, hero.GetSkillOfSkillId(SkillHelper.GetRootSkill(skill.Index))?.Level ?? 1, level)
            : SkillHelper.GetSkillTooltip(null, UnitTable.table_.FindData(row.Only) ?? UnitTable.GetData(AnyUnit), skill, 1, level);
        skillExpBar_.Value = level < cap ? (float)level / cap : 1;
        maxObj_.SetActive(level >= cap);
    }
}
