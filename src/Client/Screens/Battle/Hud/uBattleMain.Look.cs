using System.Numerics;
using Host;
using static Host.Alignment;
using static HudLooks;

public partial class uBattleMain : ILook
{
    // Where the band of an ultimate ends, from the top; and the room that the party's panels take at the bottom.
    private const float BandBottom = 128, PartyHeight = 168;

    // What the pad takes of the corner in which the chain stands otherwise.
    private const float PadHeight = 122;

    // The middle of the words that are called out with an ultimate.
    private const float WordsBesideFigure = 520, WordsInCutIn = 248, WordsFromTop = 66;

    private static readonly Vector2 StagePlate = new(344, 66);

    private const float ButtonStep = TouchSize + 4, Rim = 10, RoomForSpirit = 80, Edge = 4;

    // The middle of the strip that names a skill: over all heads and bars, beside the button of the list; in raids below the
    // boss's bar, on the side of the heroes; or below the other panels.
    private const float BesideList = 76, BesideListTop = 113, BesideBoss = 500, BelowMenu = 105, BelowRanking = 170, BelowVersus = 150;

    [Set] private UIRect party_ = null!;
    [Set] private CanvasGroup hideUIGroup_ = null!, panels_ = null!;
    [Set] private SceneObject hideUIPanel_ = null!, clock_ = null!, buffInfoShowButton_ = null!, gainCollectItemText_ = null!;
    [Set] private SceneObject waitingImage_ = null!;
    [Set] private List<Transform> heroInfoPos_ = [];
    [Set] private Transform spiritPos_ = null!, progressPos_ = null!, top_ = null!, leftTop_ = null!, leftBottom_ = null!;
    [Set] private Transform gainItemImage_ = null!;
    [Set] private Transform ultimateSkillTitlePosition_ = null!, ultimateSkillEventTrans_ = null!;
    [Set] private SkillStrips ownSkills_ = null!, foesSkills_ = null!;
    [Set] private UIRect ultimateBand_ = null!, stagePlate_ = null!;
    [Set] private QelText stageName_ = null!, roundTimeText_ = null!, currentViewType_ = null!, getGold_ = null!, getItem_ = null!;
    [Set] private Image gainItemImageBG_ = null!, gainGoldImageBG_ = null!;
    [Set] private Button pauseButton_ = null!, cameraButton_ = null!, chatButton_ = null!, hideButton_ = null!, showButton_ = null!;
    [Set] private uBattleStageTimer stageTimer_ = null!;
    [Set] private uBattleAutoButton autoButton_ = null!;
    [Set] private uBattleSpeedButton speedButton_ = null!;

    Box ILook.Look()
    {
        var look = Kit.Place().As(out SceneObject screen);
        hideUIGroup_ = Layer(screen, nameof(hideUIGroup_)).AddComponent<CanvasGroup>();
        var all = Layer(hideUIGroup_.SceneObject, nameof(panels_));
        panels_ = all.AddComponent<CanvasGroup>();
        DesignStage(all);
        DesignMenu(all);
        DesignParty(all);
        top_ = Node(all, nameof(top_)).At(UpperCenter, -15, 42, 0, 0).Transform;
        leftTop_ = Node(all, nameof(leftTop_)).At(UpperLeft, 172, 250, 0, 0).Transform;
        leftBottom_ = Node(all, nameof(leftBottom_)).Transform;
        ownSkills_ = SkillStrips.Design(Node(all, nameof(ownSkills_)), isOfFoes: false);
        foesSkills_ = SkillStrips.Design(Node(all, nameof(foesSkills_)), isOfFoes: true);
        Part<uBattleUseSkillEffect>(Node(all, "useSkill").At(UpperLeft, 0, 148, 320, 56));

        // An ultimate hides all else while it is presented.
        ultimateBand_ = Layer(screen, nameof(ultimateBand_)).Rect;
        ultimateSkillEventTrans_ = Node(ultimateBand_.SceneObject, nameof(ultimateSkillEventTrans_))
            .At(UpperLeft, 0, BandBottom, 0, 0)
            .Transform;
        ultimateSkillTitlePosition_ = Node(ultimateBand_.SceneObject, nameof(ultimateSkillTitlePosition_))
            .At(UpperLeft, WordsBesideFigure, WordsFromTop, 0, 0)
            .Transform;
        PresenterStrip.Design(screen, PartyHeight);
        waitingImage_ = Ribbon(screen, nameof(waitingImage_), Night, Theme.Gold).At(MiddleCenter, 0, 120, 520, 56).SceneObject.Hidden();
        Words(waitingImage_, "words", 22, caption: "uBattleMain.waiting");
        hideUIPanel_ = Layer(screen, nameof(hideUIPanel_)).Hidden();
        showButton_ = RoundButton(hideUIPanel_, "eye", OnHideUIObject);
        FitMenu();
        return look;
    }

    /// <summary>
    /// The band lies on the panels above the fighters; in a cut-in, which shows the caster's face there, it goes down to the party's
    /// panels. There he isn't drawn beside his words.
    /// </summary>
    private void PlaceUltimateBand()
    {
        bool inCutIn = SkillSystem.SkillSystem.ShowsCutScenes;
        ultimateBand_.SceneObject.OverEffects(order: 3);
        ultimateBand_.AnchoredPosition = new(0, inCutIn ? BandBottom + PartyHeight - UIManager.ScreenHeight : 0);
        ultimateSkillTitlePosition_.SceneObject.Rect.At(UpperLeft, inCutIn ? WordsInCutIn : WordsBesideFigure, WordsFromTop, 0, 0);
    }

    /// <summary>Whoever presents his ultimate has the screen to himself.</summary>
    private void ShowPanels(bool shown)
    {
        (panels_.Alpha, panels_.BlocksInput) = (shown ? 1 : 0, shown);
        // It hangs on a skill's button.
        if (!shown) UIManager.CloseUI(UIManager.GetUI(eUIType.battle_UnlockSkillTooltip));
    }

    /// <summary>With a spirit beside it the party needs more than the whole width.</summary>
    private void PlaceParty(bool hasSpirit)
    {
        const float Whole = 5 * (uBattleHero.Width + uBattleHero.Gap) + 2 * RoomForSpirit, Narrowest = 1280;
        float size = hasSpirit ? (Narrowest - 2 * Edge) / Whole : 1;
        party_.Transform.LocalScale = new(size, size, 1);
        party_.AnchoredPosition = new(hasSpirit ? -RoomForSpirit * size : 0, (size - 1) * UIManager.ScreenHeight / 2);
    }

    private void PlaceStrips()
    {
        bool isRaid = BattleSystem.BattleMode.IsRaid;
        // A duel has a large panel in the middle, which a long strip would reach.
        bool isDuel = BattleSystem.BattleMode.IsDuel;
        ownSkills_.At(UpperLeft, isRaid ? BesideBoss : BesideList, isDuel ? BelowVersus : BesideListTop, 0, 0);
        // In raids the heroes' strip reaches to this edge, where the ranking's button is as well.
        float top = isRaid ? BelowRanking : isDuel ? BelowVersus : BelowMenu;
        foesSkills_.At(UpperRight, 0, top, 0, 0);
        // In raids the pad lies in the corner, and the chain above it.
        leftBottom_.SceneObject.At(LowerLeft, 48, PartyHeight + 88 + (isRaid ? PadHeight : 0), 0, 0);
    }

    /// <summary>The plate is as long as the name, and never shorter than the clock below that needs.</summary>
    private void FitStagePlate()
    {
        const float Beside = 14, Height = 38, Longest = 460;
        bool timed = clock_.ActiveSelf;
        float name = MathF.Min(MathF.Ceiling(stageName_.PreferredWidth) + 2, Longest - 2 * Beside);
        stageName_.At(UpperLeft, Beside, 6, name, 26);
        float width = MathF.Max(name + 2 * Beside, timed ? StagePlate.X : 120);
        stagePlate_.SceneObject.At(UpperLeft, Rim, Rim, width, timed ? StagePlate.Y : Height);
    }

    private void DesignStage(SceneObject all)
    {
        var plate = Plate(all, "stage", "glass").At(UpperLeft, Rim, Rim, StagePlate.X, StagePlate.Y).SceneObject;
        stagePlate_ = plate.Rect;
        stageName_ = Words(plate, nameof(stageName_), 18, at: MiddleLeft).At(UpperLeft, 14, 6, 318, 26);
        progressPos_ = Node(plate, nameof(progressPos_)).At(UpperLeft, 120, 46, 0, 0).Transform;
        clock_ = Icon(plate, nameof(clock_), "hourglass").At(UpperRight, 72, 33, 24, 24).SceneObject;
        roundTimeText_ = Words(plate, nameof(roundTimeText_), 22, at: MiddleRight).At(UpperRight, 14, 31, 58, 28);
        stageTimer_ = roundTimeText_.SceneObject.AddComponent<uBattleStageTimer>();
        stageTimer_.timerText = roundTimeText_;

        buffInfoShowButton_ = RoundButton(all, "list", OnBuffDetailInfo).At(UpperLeft, Rim, 84, TouchSize, TouchSize).SceneObject;
        (gainGoldImageBG_, getGold_, _) = Counter(all, "coin", 80);
        (gainItemImageBG_, getItem_, gainItemImage_) = Counter(all, "chest", 200);
        gainCollectItemText_ = Icon(gainItemImageBG_.SceneObject, nameof(gainCollectItemText_), "star")
            .At(UpperRight, -8, -8, 22, 22)
            .SceneObject.Hidden();
    }

    private static (Image Ground, QelText Count, Transform Icon) Counter(SceneObject all, string icon, float x)
    {
        var ground = Plate(all, icon, "gauge-fill").At(UpperLeft, x, 98, 110, 30);
        ground.Color = restingGain;
        var count = Words(ground.SceneObject.Hidden(), "count", 17, at: MiddleRight).At(MiddleRight, 10, 0, 66, 26);
        return (ground, count, Icon(ground.SceneObject, "icon", icon).At(MiddleLeft, 2, 0, 28, 28).Transform);
    }

    private void DesignMenu(SceneObject all)
    {
        pauseButton_ = RoundButton(all, "pause", OnPause);
        autoButton_ = Part<uBattleAutoButton>(Node(all, nameof(autoButton_)));
        speedButton_ = Part<uBattleSpeedButton>(Node(all, nameof(speedButton_)));
        cameraButton_ = RoundButton(all, "camera", OnViewChange);
        currentViewType_ = Footnote(cameraButton_.SceneObject, Theme.Gold);
        chatButton_ = RoundButton(all, "chat", OnOpenChat);
        hideButton_ = RoundButton(all, "eye", OnHideUIObject);
    }

    /// <summary>The buttons stand side by side from the corner on, without a gap for one that this battle lacks.</summary>
    private void FitMenu()
    {
        int place = 0;
        foreach (var button in (ReadOnlySpan<Component>)[pauseButton_, autoButton_, speedButton_, cameraButton_, chatButton_, hideButton_])
        {
            bool isMissing = button == speedButton_ ? !speedButton_.IsOffered : !button.SceneObject.ActiveSelf;
            if (!isMissing) InMenu(button, place++);
        }
        InMenu(showButton_, place - 1);

        static void InMenu(Component button, int place) =>
            button.At(UpperRight, Rim + place * ButtonStep, Rim, TouchSize, TouchSize);
    }

    private void DesignParty(SceneObject all)
    {
        const float HeroStep = uBattleHero.Width + uBattleHero.Gap, Middle = uBattleHero.Height / 2 + 8;
        var party = Layer(all, nameof(party_));
        party_ = party.Rect;
        for (int i = 0; i < GlobalVariable.maxPartyMember_; i++)
            heroInfoPos_.Add(Node(party, "hero" + i).At(LowerCenter, (i - 2) * HeroStep, Middle, 0, 0).Transform);
        spiritPos_ = Node(party, nameof(spiritPos_)).At(LowerCenter, 2.5f * HeroStep + RoomForSpirit, Middle, 0, 0).Transform;
    }
}
