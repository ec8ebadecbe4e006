using Host;
using Qel.Consts;
using Qel.Events.Spirit;
using Qel.Shared;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;
using Spirit = Qel.Objects.Spirit;
using UIEffect = GlintManager.eEffectTag;

public class uSpiritInfos_SpiritInfos : QelUIScenelet, ILook
{
    private const int Stars = 6;
    private const float StoryHeight = 56, HomeHeight = 120, FigureSize = 196, LevelWidth = 84;

    [Ui] private SceneObject[] stars_;
    [Ui] private QelText level_, spiritTitleName_, spiritName_, attack_, story_, exp_;
    [Ui] private UIProgressbar expProgress_;
    [Ui] private uSpiritInfos_SkillSlot skill_, rank_;
    [Ui] private Button lock_;
    [Ui] private SceneObject locked_, growth_;
    [Ui] private Image home_, figure_;

    private Spirit? spirit_;
    private ZORGlint? lockEffect_;

    Box ILook.Look() => Column(
        Layers(
                Place(Picture(out figure_).At(Alignment.UpperRight, -16, 0, FigureSize, FigureSize)),
                Column(Space(), Label(out spiritTitleName_).Edged(), Title(out spiritName_).Left().Edged()).Flush().Pad(16, 8)
            )
            .As(out RectMask _)
            .Before(out home_, dusk: 0.3f)
            .Height(HomeHeight),
        Row(Row(Several(out stars_, Stars, (out star, _) => Picture("star", 30).As(out star))).Flush().Left().Grow(),
            uHeroInfos_HeroInfos.Switch("lock", OnLock, out lock_, out locked_),
            Button(OnStatusDetails, "HeroInfo.details").WithIcon("info").Neutral().Height(46)),
        Row(
                Picture("up"),
                Column(Note("HeroInfo.level"), Value(out level_)).Flush().Left().Width(LevelWidth),
                Gauge(out expProgress_).Over(Label(out exp_).Sized(Letters.Small).Center().Edged()).Grow()
            )
            .On("inset")
            .Pad(10)
            .Gap(8)
            .As(out growth_),
        Tile("sword", out attack_, "HeroInfo.attack"),
        Widget(out skill_), Widget(out rank_),
        Row(Picture("lute", 30), Paragraph(out story_).Grow()).On("inset").Pad(14, 10).Height(StoryHeight), Space());

    protected override void OnEnabled() => Listen<SpiritEvent>(OnSpiritEvent);

    protected override void OnDisabled() => ListenNoMore();

    public void Init(Spirit spirit)
    {
        spirit_ = spirit;
        for (int i = 0; i < Stars; i++) stars_[i].SetActive(i < spirit.Evolve);
        growth_.SetActive(SpiritConst.HasLevels);
        level_.SetSystemString(FractionText, spirit.Level, SpiritConst.MaxLevel);
        home_.ShowHome(spirit.SpiritUnit);
        Looks.Show(figure_, PictureKinds.Whole.Of(spirit.UnitTable.Skin));
        spiritName_.text = spirit.GetName();
        spiritTitleName_.text = spirit.GetTitle();
        attack_.text = Number(spirit.GetStatusValue(StatusType.Attack));
        exp_.SetSystemString(ExpText, MaxText.zorSystemString());
        exp_.SceneObject.SetActive(spirit.Level >= SpiritConst.MaxLevel);
        expProgress_.Value = (float)spirit.Level / SpiritConst.MaxLevel;
        story_.SetLevelString(spirit.UnitTable.Desc);
        skill_.Init(spirit, spirit.UnitTable.ActSkill);
        rank_.Init(spirit, spirit.UnitTable.RankSkill);
        locked_.SetActive(spirit.Lock);
    }

    public void OnStatusDetails() => Toast(NotYetText);

    public void OnLock()
    {
        if (spirit_ is null) return;
        if (!spirit_.Lock) PlayAt(lock_.Transform, UIEffect.HeroInfo_Lock, ref lockEffect_);
        Qel.Logics.Spirit.instance.RequestSpiritLock(spirit_.SpiritId, !spirit_.Lock);
    }

    private void OnSpiritEvent(SpiritEvent message)
    {
        if (message.spiritEventType != SpiritEventType.LockSpirit || message.spiritId != spirit_?.SpiritId) return;
        Init(spirit_);
        ToastLock(spirit_.Lock);
    }
}

public class uSpiritInfos_Skills : Component, ILook
{
    [Ui] private uSpiritInfos_SkillSlot active_, rank_;

    Box ILook.Look() => Scroll(Widget(out active_), Widget(out rank_));

    public void Init(Spirit spirit)
    {
        active_.Init(spirit, spirit.UnitTable.ActSkill);
        rank_.Init(spirit, spirit.UnitTable.RankSkill);
    }
}

public class uSpiritInfos_SkillSlot : SkillLine, ILook
{
    Box ILook.Look() => Head(sign: 72).On("card").Padded();

    public void Init(Spirit spirit, int skillIndex)
    {
        var skill = skillIndex > 0 ? spirit.GetSkill(skillIndex) : null;
        SceneObject.SetActive(skill is not null);
        if (skill is null) return;
        ShowKind(spirit.UnitTable, skillIndex);
        panelCurrent_.Init(spirit, skill, skill.Level);
    }
}

/// <summary>The card of a spirit, the player's own or another's.</summary>
public class uSpiritInfos_SpiritSlot : QelUIScenelet, ILook
{
    public const float Size = 86;

    [Ui] private uItemCard itemSlot;
    [Ui] private uNotification notification_;

    private long spiritId_;

    Box ILook.Look() => Layers(Widget(out itemSlot).Size(Size)).Size(Size).WithDot(out notification_, Alignment.MiddleLeft);

    protected override void OnEnabled()
    {
        Listen<SpiritInfoNotify>(message => CheckSelected(message.SpiritId));
        Listen<SpiritEvent>(message => itemSlot.SetLock(Qel.Logics.Spirit.instance.GetSpirit(spiritId_)?.Lock == true));
    }

    protected override void OnDisabled() => ListenNoMore();

    public static void Fill(uItemCard card, long spiritId, int unitIndex, int evolve, int rank, bool isLock)
    {
        var unit = UnitTable.GetData(unitIndex);
        card.SetSpiritReset();
        card.SetHeroPortrait(UnitSkinTable.GetData(unit.Skin).Icon);
        card.SetHeroBattleType(unit.eBattleType);
        card.SetTier(unit.Tier, unit.eSubType == SubType.Awake);
        card.SetStars(evolve);
        card.SetRank(rank);
        card.SetName(unit.Name.zorLevelString());
        card.SetParty(Qel.Logics.Party.instance.IsExistSpirit(spiritId));
        card.SetLock(isLock);
        card.SetCheck(false);
    }

    public bool Init(long spiritId) => Qel.Logics.Spirit.instance.GetSpirit(spiritId) is { } spirit
        && Show(spiritId, spirit.SpiritUnit, spirit.Evolve, spirit.Rank, spirit.Lock, OnClick);

    public bool Init(SpiritProfile? profile) => Init(profile, isNotSelect: false);

    public bool Init(SpiritBrief? brief, bool isNotSelect) =>
        brief is { SpiritId: > 0 } && Show(brief.SpiritId, brief.Unit, brief.Evolve, brief.Rank, false, isNotSelect ? null : OnClick);

    private bool Show(long spiritId, int unit, int evolve, int rank, bool isLock, Action? click)
    {
        Fill(itemSlot, spiritId_ = spiritId, unit, evolve, rank, isLock);
        itemSlot.onClick_ = click;
        return true;
    }

    public void CheckSelected(long selectedSpiritId)
    {
        itemSlot.SetCheck(selectedSpiritId == spiritId_);
        itemSlot.SetSelectEffect(selectedSpiritId == spiritId_);
    }

    public void SetNotification() => notification_.SetCheckData(eNotificationType.Hero_AddSpiritSlot, spiritId_);

    public void OnClick() => SpiritInfoNotify.OnSelectSpiritSlot(spiritId_);
}
