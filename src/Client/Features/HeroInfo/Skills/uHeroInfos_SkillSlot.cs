using Host;
using Qel;
using Qel.Consts;
using Qel.Events.Hero;
using Qel.Events.Item;
using Qel.Helpers;
using Qel.Shared;
using QelNotify;
using QelNotify.Lobby;
using static HeroScreens;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroLogic = Qel.Logics.Hero;
using ItemLogic = Qel.Logics.Item;
using Limit = Qel.Consts.HeroConst.SkillLevelLimit;
using UIEffect = GlintManager.eEffectTag;

/// <summary>A skill of an owned hero. Opened, it shows the next level, what is in its way and what it costs.</summary>
public class uHeroInfos_SkillSlot : SkillLine, ILook
{
    private const int NeedEvolveText = 1530, NeedUpgradeText = 1535, NeedRankText = 1538, MaxLevelText = 5158, NoMaterialText = 1528;
    private const int OpensAtText = 20000277;

    [Ui] private uHeroInfos_SkillSlot_Detail panelLevelup_;
    [Ui] private QelText textInfo_;
    [Ui] private PriceTag costItem_, costGold_;
    [Ui] private Button btnSkillup_;
    [Ui] private SceneObject opened_, raising_, objEnableSkillup_, selectObject_;
    [Ui] private ToggleBG arrow_, canRaise_;

    private long heroId_;
    private int skillPos_, skillIndex_;
    private ZORGlint? clickEffect, resultEffect;

    public bool IsOpen { get; private set; }

    Box ILook.Look() => Column(
        Head(
            IconButton("none", OnClick_Open)
                .Size(40)
                .Over(Either(out arrow_, Picture("minus", 22), Picture("plus", 22)))
                .WithDot(out objEnableSkillup_)
        ),
        Column(
                Divider(),
                Widget(out panelLevelup_),
                Label(out textInfo_).Tint(QelColor.notEnoughTextColor).As(out Button _).OnClick(OnClick_Close),
                Row(
                        Space(),
                        Price(out costItem_),
                        Price(out costGold_),
                        Button(OnClick_Skillup, "HeroInfo.raise").Main().Dimmable(out canRaise_).As(out btnSkillup_)
                    )
                    .As(out raising_)
            )
            .As(out opened_))
        .On("card").Padded().As(out Button _).OnClick(OnClick_SelectSkill)
        .Covered(new Box("frame").On("selected").As(out selectObject_).Hidden());

    private static Box Price(out PriceTag tag)
    {
        var price = Row(Picture(out var icon, "coin", 28), Value(out var amount)).Tight().Hug().As(out tag);
        tag.Hold(amount, icon);
        return price;
    }

    protected override void OnEnabled()
    {
        Listen<HeroEvent>(OnHeroEvent);
        Listen<ItemEvent>(_ => { if (IsOpen) Refresh(); });
        Listen<UserInforefresh>(message => { if (IsOpen && message.type == eResrouceType.Gold) Refresh(); });
    }

    protected override void OnDisabled() => ListenNoMore();

    public void Init(long heroId, int skillPos, int skillIndex)
    {
        heroId_ = heroId;
        skillPos_ = skillPos;
        skillIndex_ = skillIndex;
        IsOpen = false;
        Refresh();
    }

    public void SetSelect(int skillIndex) => selectObject_.SetActive(IsOpen && skillIndex == skillIndex_);

    private void Refresh()
    {
        var hero = HeroOf(heroId_);
        int needEvolve = SkillPlaces.NeedEvolve(skillPos_);
        bool isUnlocked = hero?.Evolve >= needEvolve;
        Skill? skill =
            hero is null || skillIndex_ < 1 ? null
            : isUnlocked ? (Skill?)hero.GetSkillOfSkillId(skillIndex_)
            : new Skill { Id = skillIndex_, Level = 1 };
        SceneObject.SetActive(skill is not null);
        if (hero is null || skill is null) return;

        int refusal = LimitText(hero, skill.Level + 1);
        bool grows = isUnlocked && refusal != MaxLevelText;
        ShowKind(hero.UnitTable, skillIndex_);
        panelCurrent_.Init(hero, skill, skill.Level, isUnlocked);
        objEnableSkillup_.SetActive(grows && refusal == 0);
        arrow_.OnToggle(IsOpen);
        opened_.SetActive(IsOpen);
        if (!IsOpen) return;

        panelLevelup_.SceneObject.SetActive(grows);
        raising_.SetActive(grows);
        textInfo_.SceneObject.SetActive(!isUnlocked || refusal != 0);
        if (!isUnlocked) textInfo_.SetSystemString(Texts.SkillOpensAtStars, needEvolve);
        else if (refusal != 0) textInfo_.SetSystemString(refusal);
        if (!grows) return;
        panelLevelup_.Init(hero, skill, skill.Level + 1, isUnlocked);
        var costs = CostsAt(skillPos_, skill.Level);
        canRaise_.OnToggle(refusal == 0 && ItemLogic.instance.CheckHaveItems(costs) == 0);
        foreach (var cost in costs)
            (cost.ItemTable!.Index == ItemCode.Gold ? costGold_ : costItem_).Show(cost.ItemTable.Index, cost.Count);
    }

    private int LimitText(Hero hero, int level) => HeroConst.CheckSkillLevel(hero, skillPos_, level) switch
    {
        Limit.NeedEvolve => NeedEvolveText,
        Limit.NeedUpgrade => NeedUpgradeText,
        Limit.NeedRank => NeedRankText,
        Limit.MaxLevel => MaxLevelText,
        _ => 0,
    };

    internal static List<Qel.Objects.Item.ItemInfo> CostsAt(int position, int level)
    {
        if (SkillPlaces.CostRow(position, level) is { } row) return ItemLogic.instance.GetCostItemList(row, 1);
        QelDebug.LogError($"Cannot find UnitGrowthTable data (SkillLevel: {level}, SkillPos: {position})");
        return [];
    }

    public void OnClick_Open()
    {
        IsOpen = !IsOpen;
        Refresh();
        Select(IsOpen);
    }

    public void OnClick_SelectSkill()
    {
        if (IsOpen) Select(!selectObject_.ActiveSelf);
        else OnClick_Open();
    }

    public void OnClick_Close()
    {
        if (HeroOf(heroId_) is not { } hero) return;
        int needEvolve = SkillPlaces.NeedEvolve(skillPos_);
        if (hero.Evolve < needEvolve) Toast(OpensAtText, needEvolve);
        else if (hero.GetSkillOfSkillId(skillIndex_) is { } skill && LimitText(hero, skill.Level + 1) is > 0 and var text) Toast(text);
    }

    /// <summary>Tells the tab which skill its own button raises.</summary>
    private void Select(bool isOn)
    {
        if (HeroOf(heroId_) is not { } hero || hero.Evolve < SkillPlaces.NeedEvolve(skillPos_) || !isOn && !selectObject_.ActiveSelf)
            return;
        var chosen = isOn ? new uHeroInfos_Skills.SkillUpSkillInfo() : null;
        chosen?.SetInfo((Skill?)hero.GetSkillOfSkillId(skillIndex_), skillPos_, OnClick_Skillup);
        SelectSkillUpSkill.TempInstance.skillInfo = chosen;
        SelectSkillUpSkill.TempInstance.BroadCast();
    }

    public void OnClick_Skillup()
    {
        if (HeroOf(heroId_) is not { } hero || hero.GetSkillOfSkillId(skillIndex_) is not { } skill) return;
        int refusal = hero.Seal ? SealedText : LimitText(hero, skill.Level + 1);
        if (refusal != 0)
        {
            Toast(refusal);
            return;
        }
        int lack = ItemLogic.instance.CheckHaveItems(CostsAt(skillPos_, skill.Level));
        if ((lack & ItemLogic.LackOfGold) != 0) ContentHelper.NeedMoreResources(eResrouceType.Gold);
        else if (lack != 0) Toast(NoMaterialText);
        else HeroLogic.instance.RequestSkillUpgrade(heroId_, skillIndex_, skill.Level + 1, () =>
        {
            PlayAt(btnSkillup_.Transform, UIEffect.HeroUpgradeClick, ref clickEffect);
            QelUISoundPlayer.LoadAndPlaySound(eUISound.HeroSkillUp);
        });
    }

    private void OnHeroEvent(HeroEvent message)
    {
        if (message.heroEventType != HeroEventType.SkillUpHero || message.SkillIndex != skillIndex_) return;
        Refresh();
        PlayAt(imgIcon_.Transform, UIEffect.HeroUpgradeResult, ref resultEffect);
        UIBlocking.HoldDoubleClick();
    }
}
