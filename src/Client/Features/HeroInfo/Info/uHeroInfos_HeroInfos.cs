/*
 * Shows the chosen hero's heading, gear and skills, level and experience, and the buttons for each
 * kind of growth. HeroTab sets heroId_ and calls Refresh when this tab or another hero is chosen,
 * and a HeroEvent about the same hero calls it again. Refresh fills the texts and then lets
 * SetButtons decide from the hero's state which buttons are seen and which can be pressed. The
 * handlers look the hero up afresh or pass on heroId_; they open a window or send a request and
 * leave the display alone until an event arrives.
 */
using System.Runtime.CompilerServices;
using Host;
using Qel.Consts;
using Qel.Events.Hero;
using Qel.Helpers;
using Qel.Shared;
using static HeroScreens;
using static Kit;
using Hero = Qel.Objects.Hero;
using HeroHelper = Qel.Helpers.HeroHelper;
using HeroLogic = Qel.Logics.Hero;
using UIEffect = GlintManager.eEffectTag;

/// <summary>The first tab of an owned hero: what he is, and the ways to every kind of growth.</summary>
[Template("uis/kor/lobby/herodetailinfo_default_new")]
public class uHeroInfos_HeroInfos() : HeroTab(uHeroInfos.HeroInfos), ILook
{
    private const int NewLeaderText = 3211, IsLeaderText = 3212, NeedRankText = 11200, NeedLevelText = 11448;
    private const float SmallButton = 42, DialogHeight = 38;

    [Ui] private HeroHeading heading_;
    [Ui] private HeroSummary glance_;
    [Ui] private QelText level_, exp_, charDialog_, awakeLabel_;
    [Ui] private UIProgressbar expProgress_;
    [Ui] private Button lock_, leader_, unsealButton_, levelupButton_, evolveupButton_, transcendButton_, limitTranscendButton_;
    [Ui] private Button rankupButton_, awakeButton_;
    [Ui] private Button combineButton_, disassembleButton_, tierUpgradeButton_;
    [Ui] private SceneObject locked_, leads_;
    [Ui] private Image combineLock_, disassembleLock_, transcendLock_;

    /// <summary>
    /// Kept between presses because PlayAt takes them by reference; one for each button, so that
    /// the two effects don't share an instance.
    /// </summary>
    private ZORGlint? lockEffect_, leaderEffect_;

    Box ILook.Look() => Column(
        Widget(out heading_),
        Row(
            Label("HeroInfo.level").Tint(Theme.Muted),
            Value(out level_),
            Gauge(out expProgress_),
            Label(out exp_).Sized(Letters.Small)
        ),
        Widget(out glance_),
        Row(Picture("lute", 26), Paragraph(out charDialog_).Tint(Theme.Muted).Sized(Letters.Small).Grow())
            .On("inset").Pad(10, 0).Height(DialogHeight).OnClick(OnHeroVoice).Named(nameof(OnHeroVoice)),
        Row(
                Watched(Switch("lock", OnLock, out lock_, out locked_)).Size(SmallButton),
                Watched(Switch("crown", OnLeader, out leader_, out leads_)).Size(SmallButton),
                IconButton("info", OnStatusDetails).Size(SmallButton),
                Button(OnUnSeal, "HeroInfo.unseal").Main().Height(SmallButton).Grow().As(out unsealButton_),
                Closable(Button(OnCombine, "HeroInfo.combine"), out combineLock_)
                    .Neutral()
                    .Height(SmallButton)
                    .Grow()
                    .As(out combineButton_),
                Button(OnTierUpgrade, "HeroInfo.tierUp").Neutral().Height(SmallButton).Grow().As(out tierUpgradeButton_),
                Closable(Button(OnDisassemble, "HeroInfo.disassemble"), out disassembleLock_)
                    .Neutral()
                    .Height(SmallButton)
                    .Grow()
                    .As(out disassembleButton_)
            )
            .Gap(8),
        Row(
                Button(OnLevelUp, "HeroInfo.levelUp").Main().Grow().As(out levelupButton_),
                Button(OnEvovleUp, "HeroInfo.evolve").Neutral().Grow().As(out evolveupButton_),
                Closable(Button(OnTranscend, "HeroInfo.transcend"), out transcendLock_).Neutral().Grow().As(out transcendButton_),
                Button(OnLimitTranscend, "HeroInfo.limit").Neutral().Grow().As(out limitTranscendButton_),
                Button(OnRankUp, "HeroInfo.rankUp").Neutral().Grow().As(out rankupButton_),
                Button(OnAwake, out awakeLabel_, Texts.Awakening).Neutral().Grow().As(out awakeButton_)
            )
            .Tight())
        .Gap(8)
        .As(out window_);

    /// <summary>A button with a lock before its words while the hero can't take the step.</summary>
    private static Box Closable(Box button, out Image sign, [CallerArgumentExpression(nameof(sign))] string name = "")
    {
        // Starts hidden; SetButtons shows it whenever the button can't be pressed.
        var lockSign = Picture(out sign, "lock", 20, name).Hidden();
        button.Add(lockSign);
        // Being the first child puts the lock ahead of the button's words.
        sign.Transform.SetAsFirstSibling();
        return button;
    }

    /// <summary>A small button with a tick in its corner while it holds.</summary>
    internal static Box Switch(string icon, Action click, out Button button, out SceneObject isOn) =>
        IconButton(icon, click).As(out button).Over(Picture("check", 26).As(out isOn, "isOn").Hidden(), Alignment.UpperRight, inset: -8);

    /// <summary>The hero turns his head to this button when it is pressed.</summary>
    private static Box Watched(Box button)
    {
        button.As(out HeadLookEvent look);
        look.type = HeadLookEvent.eHeadLookPosType.Right;
        return button;
    }

    protected override void OnEnabled()
    {
        // The base registers for HeroInfoNotify; without it the tab would no longer follow the
        // chosen menu or hero.
        base.OnEnabled();
        Listen<HeroEvent>(OnHeroEvent);
    }

    public override void Refresh()
    {
        // When the id leads to no hero, the tab hides itself. IsShow is then false, so hero events
        // and SelectHeroSlot are ignored until the menu is chosen again or Init is called.
        if (Shown is not { } hero)
        {
            SetWindow(false);
            return;
        }
        heading_.Show(hero, $"[{hero.GetTitle()}]");
        // Only a unit of hero type gets the gear and skill lines; for others glance_ is not
        // filled.
        if (glance_.ShowIf(hero.IsHeroType())) glance_.Show(hero);
        HeroHelper.GetExpInfo(hero.Evolve, hero.Level, hero.Exp, out long current, out long needed);
        level_.SetSystemString(FractionText, hero.Level, HeroConst.GetMaxLevel(hero.Evolve, hero.Upgrade));
        if (hero.IsMaxLevel()) exp_.SetSystemString(ExpText, MaxText.zorSystemString());
        else exp_.SetSystemString(FractionText, Utill.GetNumericString(current), Utill.GetNumericString(needed));
        // At the highest level, or when nothing is needed, the bar is full, which also avoids
        // dividing by zero. The cast keeps the fraction: 30 of 120 gives 0.25, where whole numbers
        // would give 0.
        expProgress_.Value = hero.IsMaxLevel() || needed <= 0 ? 1 : (float)current / needed;
        // A Dialog of 0 or less means no line, and the text is cleared so that the former hero's
        // words don't stay.
        charDialog_.text = hero.UnitTable.Dialog > 0 ? hero.UnitTable.Dialog.zorLevelString() : "";
        SetButtons(hero);
    }

    private void SetButtons(Hero hero)
    {
        // A unit that is not of hero type neither fights nor grows here, and a sealed hero fights
        // but doesn't grow. These flags steer most of the buttons below.
        bool fights = hero.IsHeroType(), grows = fights && !hero.Seal, isAwake = hero.IsAwakeHero() || hero.IsMythlogyAwakeHero();
        bool awakens = fights && hero.UnitTable.HeroAwake >= 1 && hero.Rank >= HeroConst.MaxRank;
        // Limit transcendence goes before transcendence, and evolving is left when neither holds,
        // so exactly one of the three buttons is seen. A hero at his highest evolve who can't yet
        // pass the limit sees only transcend; a material unit sees evolve, disabled.
        bool beyond = fights && HeroHelper.IsUsableLimitTranscendHero(hero), transcends = fights && !beyond && hero.IsMaxEvolve();
        locked_.SetActive(hero.Lock);
        leads_.SetActive(Qel.Logics.User.instance.LeaderHeroId == hero.HeroId);
        awakeLabel_.SetSystemString(awakens && HeroHelper.IsMythologyAwakeHero(hero.UnitTable) ? Texts.MythicAwakening : Texts.Awakening);
        Set(leader_, grows);
        Set(unsealButton_, hero.Seal);
        // Stays in view but disabled for a sealed hero, a material unit or one at the highest
        // level, so the row keeps its first button.
        Set(levelupButton_, true, grows && !hero.IsMaxLevel());
        Set(evolveupButton_, !beyond && !transcends, grows);
        // Needs the highest level for the present stage, and a level still below the BeyoundLevel
        // entry at MaxEvolve.
        Set(transcendButton_, transcends, hero.IsMaxLevel() && hero.Level < HeroConst.BeyoundLevel[HeroConst.MaxEvolve]);
        Set(limitTranscendButton_, beyond, hero.Upgrade < HeroConst.MaxLimitTranscend);
        // Rank up and awakening share one place. A hero at MaxRank whose HeroAwake is below 1
        // still sees rank up, but can't press it.
        Set(rankupButton_, !awakens, grows && hero.Rank < HeroConst.MaxRank);
        Set(awakeButton_, awakens);
        // For a hero only awakening stands in the way; any other unit must be rank-up material
        // below its highest tier.
        Set(combineButton_, true, fights ? !isAwake : hero.IsRankUpMaterialHero() && !hero.IsMaxTier());
        Set(disassembleButton_, true, !isAwake && (fights || hero.IsLevelUpMaterialHero() || hero.IsRankUpMaterialHero()));
        // The locks read Interactable, so these lines must come after the calls of Set that decide
        // it.
        combineLock_.SceneObject.SetActive(!combineButton_.Interactable);
        disassembleLock_.SceneObject.SetActive(!disassembleButton_.Interactable);
        transcendLock_.SceneObject.SetActive(!transcendButton_.Interactable);
        Set(tierUpgradeButton_, fights && !hero.Seal && HeroHelper.IsPossibleTierUpgrade(hero));

        // Writes both states on each call, so nothing stays from the hero shown before; without
        // the third argument the button can be pressed.
        static void Set(Button button, bool shown, bool enabled = true)
        {
            button.SceneObject.SetActive(shown);
            button.Interactable = enabled;
        }
    }

    private void OnHeroEvent(HeroEvent message)
    {
        // Events about other heroes, those that come while the tab is hidden, and the deletion of
        // this hero change nothing here.
        if (message.heroId != heroId_ || !IsShow || message.heroEventType == HeroEventType.DeleteHero) return;
        Refresh();
        if (message.heroEventType == HeroEventType.LockHero) ToastLock(message.isLock);
        // The refresh has already run for every event that gets this far; only a new leader also
        // gets the toast and the effect.
        if (message.heroEventType != HeroEventType.SetLeader) return;
        Toast(NewLeaderText);
        PlayAt(leader_.Transform, UIEffect.HeroInfo_Leader, ref leaderEffect_);
    }

    public void OnLock()
    {
        if (Shown is not { } hero) return;
        // The effect plays at once and only when locking, while the toast waits for the LockHero
        // event in OnHeroEvent.
        if (!hero.Lock) PlayAt(lock_.Transform, UIEffect.HeroInfo_Lock, ref lockEffect_);
        HeroLogic.instance.RequestLockHero(heroId_, !hero.Lock, null);
    }

    public void OnLeader()
    {
        // Pressing again for the present leader only says so and sends nothing; the toast for a
        // new leader comes from OnHeroEvent.
        if (Qel.Logics.User.instance.LeaderHeroId == heroId_)
            Toast(IsLeaderText);
        else
            Qel.Logics.User.instance.SetLeaderHero(heroId_);
    }

    public void OnLevelUp() => Open<uHeroInfos_LevelUp>(eUIType.lobby_HeroLevelUp, window => window.Init(heroId_));
    public void OnEvovleUp() => Open<uHeroInfos_Evolve>(eUIType.lobby_HeroEvolve, window => window.Init(heroId_));
    public void OnRankUp() => Open<uHeroInfos_Upgrade_JPN>(eUIType.lobby_HeroRankUp, window => window.Init(heroId_));
    public void OnCombine() => UIManager.OpenUI(eUIType.lobby_HeroCombine);
    public void OnDisassemble() => UIManager.OpenUI(eUIType.lobby_HeroDisassemble, new SelectedHeroInfo { heroId = heroId_ });
    public void OnStatusDetails() => Open<uHeroInfos_StatusDetails>(eUIType.lobby_HeroStatusDetails, window => window.Init(heroId_));
    /// <summary>
    /// The request is sent from the callback, so it goes out only if CheckUnsealHero calls it.
    /// </summary>
    public void OnUnSeal() => HeroHelper.CheckUnsealHero(heroId_, () => HeroLogic.instance.RequestHeroUnSeal(heroId_, null));

    public void OnTranscend()
    {
        // A missing hero gives null, which is not equal to true, so no window opens.
        if (Shown?.IsMaxLevel() == true) Open<uHeroInfos_Transcend>(eUIType.lobby_HeroTranscend, window => window.Init(heroId_));
    }

    public void OnLimitTranscend()
    {
        if (Shown is not { } hero) return;
        // SetButtons enables this button by Upgrade alone, so a hero below his highest level can
        // press it and is told here what he lacks.
        if (hero.IsMaxLevel()) UIManager.OpenUI(eUIType.lobby_HeroLimitTranscend, heroId_);
        else Toast(NeedLevelText);
    }

    public void OnAwake()
    {
        if (Shown is not { } hero) return;
        // SetButtons shows the button only from MaxRank on; the toast answers a call that comes in
        // any other state.
        if (hero.Rank >= HeroConst.MaxRank) UIManager.OpenUI(eUIType.lobby_HeroAwake, heroId_);
        else Toast(NeedRankText);
    }

    public void OnHeroVoice()
    {
        // The pattern covers a missing hero, a missing skin row and an Index of 0 in one test; in
        // each case no voice is played.
        if (Shown?.SkinTable is { Index: > 0 } skin) QelSkillSound.PlaySkillVoice(skin.ChaVoice, eSkillSound.emotion_voice, default);
    }

    public void OnTierUpgrade()
    {
        var reason = HeroHelper.CheckUnusable(heroId_);
        // A locked hero may go on just as a usable one does; any other reason ends in the notice.
        // The combine window opens from the callback of CheckUseMaterialHero, already set to this
        // hero and to TierUpgrade.
        if (reason is not (eUnusableType.Usable or eUnusableType.Locked))
            HeroHelper.ShowUnusableNotiPopup(reason);
        else
            HeroHelper.CheckUseMaterialHero(
                heroId_,
                () => UIManager.OpenUI(eUIType.lobby_HeroCombine, new uHeroInfos_Combine_JPN.Param(heroId_, CombineType.TierUpgrade)),
                0
            );
    }
}
