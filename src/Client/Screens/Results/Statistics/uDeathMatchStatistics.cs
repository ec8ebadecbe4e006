using Host;
using Qel;
using Qel.Shared;
using static Kit;
using Figure = BattleStatistic.Type;

/// <summary>A past death match as a table: the player's team on the left, the other on the right, each player above his heroes.</summary>
[Template("uis/kor/battle/deathmatch_statistics"), Window(eUIType.battle_DeathMatchStatistics)]
public partial class uDeathMatchStatistics : UIBase, ILook
{
    public record UserStatistics(
        long UserId,
        int BattlePower,
        int Image,
        int Level,
        string NickName,
        DateTime RegTime,
        long Score,
        sbyte Team,
        sbyte WinsTeam
    );

    [Ui] private List<Toggle> toggleGroup;
    [Ui] private ScrollRectEx grid_;
    [Ui] private List<uDeathMatchStatistics_battleInfo> battleSlot_;
    [Ui] private SceneObject[] winObjects_, loseObjects_;
    [Ui] private SharedBar shared_;

    private const float OutcomeWidth = 190;

    private readonly Dictionary<Figure, long> playerTypeMax = [], enemyTypeMax = [];

    Box ILook.Look()
    {
        var won = Several(out winObjects_, 2, static (out mark, side) => Outcome(side == 0).As(out mark));
        var lost = Several(out loseObjects_, 2, static (out mark, side) => Outcome(side == 1).As(out mark));
        return Popup(PopupSize.Full, Title("Statistics.title"), OnClose,
            uBattleStatistics_List.FigureTabs(out toggleGroup, OnToggleBtnClick),
            Row(Layers(won[0], lost[0]).Width(OutcomeWidth), Widget(out shared_).Grow(), Layers(won[1], lost[1]).Width(OutcomeWidth)),
            Scroll(out grid_, Several(out battleSlot_, 1)));

        static Box Outcome(bool won) =>
            Row(Heading(won ? ResultTexts.VictoryText : ResultTexts.DefeatText).Tint(Color.White).Edged().Hug())
                .Center()
                .On(won ? "glory" : "ribbon-night")
                .Pad(30, 2)
                .Height(48);
    }

    public void Init(List<PvPGameUserLog> users, List<PvPGameHeroLog> heroes) => Init(
        users.ConvertAll(static log => new UserStatistics(
            log.UserId,
            log.BattlePower,
            log.Image,
            log.Level,
            log.NickName,
            log.RegTime,
            log.Score,
            log.Team,
            log.WinsTeam
        )),
        heroes.ConvertAll(StatisticWindow.RecordOf));

    /// <summary>Whoever only watched sees the first team on the left.</summary>
    public void Init(List<UserStatistics> users, List<BattleStatistic> heroes)
    {
        foreach (var type in Enum.GetValues<Figure>().Take(toggleGroup.Count)) playerTypeMax[type] = enemyTypeMax[type] = 0;
        battleSlot_.ForEach(static row => row.Init());
        int own = users.Find(static user => user.UserId == Qel.Logics.User.MyId)?.Team ?? BattleSceneCloser.TeamA;
        foreach (var side in users.GroupBy(user => user.Team != own))
        {
            var totals = side.Key ? enemyTypeMax : playerTypeMax;
            foreach (var (line, user) in side.Index())
            {
                var his = heroes.FindAll(hero => hero.OwnerID == user.UserId);
                foreach (var type in totals.Keys) totals[type] += his.Sum(hero => hero[type]);
                RowAt(line).SetUser(side.Key, user, his);
            }
        }
        bool won = users.Exists(user => user.Team == own && user.WinsTeam == own);
        foreach (var mark in winObjects_) mark.SetActive(won);
        foreach (var mark in loseObjects_) mark.SetActive(!won);
        if (toggleGroup[0].IsOn) OnToggleBtnClick(0);
        else toggleGroup[0].IsOn = true;
    }

    public void OnToggleBtnClick(int type)
    {
        if (playerTypeMax.Count == 0) return;
        shared_.Show(playerTypeMax[(Figure)type], enemyTypeMax[(Figure)type]);
        foreach (var row in battleSlot_) row.SetType(type, playerTypeMax[(Figure)type], enemyTypeMax[(Figure)type]);
    }

    public void OnClose() => UIManager.CloseUI(this);

    private uDeathMatchStatistics_battleInfo RowAt(int line)
    {
        if (line < battleSlot_.Count) return battleSlot_[line];
        var copy = battleSlot_[0].SceneObject.Copy();
        copy.Transform.SetParent(battleSlot_[0].Transform.Parent, false);
        battleSlot_.Add(copy.GetComponent<uDeathMatchStatistics_battleInfo>()!);
        battleSlot_[line].Init();
        return battleSlot_[line];
    }
}

public class uDeathMatchStatistics_battleInfo : Component, ILook
{
    [Ui] private uDeathMatchStatistics_PlayerSlot player, enemy;

    /// <summary>Whether the cell that was filled last is an enemy's.</summary>
    public bool IsEnemy { get; private set; }

    Box ILook.Look() => Grid(2, Column(Widget(out player)), Column(Widget(out enemy)));

    public void Init()
    {
        player.SceneObject.SetActive(false);
        enemy.SceneObject.SetActive(false);
    }

    public void SetUser(bool isEnemy, uDeathMatchStatistics.UserStatistics user, List<BattleStatistic> heroes)
    {
        var cell = (IsEnemy = isEnemy) ? enemy : player;
        cell.SceneObject.SetActive(true);
        cell.Init(user, heroes, user.Team == user.WinsTeam);
        cell.BarColour = isEnemy ? SharedBar.Theirs : SharedBar.Ours;
    }

    public void SetType(int type, long playerMax, long enemyMax)
    {
        player.SetType(type, playerMax);
        enemy.SetType(type, enemyMax);
    }
}

public class uDeathMatchStatistics_PlayerSlot : QelUIScenelet, ILook
{
    private const string TeaGarden = "meadow_tea";
    private const float PictureSize = 52;

    [Ui] private Image icon_;
    [Ui] private QelText name_, battlePoint_, percent_, deciaml_, value_;
    [Ui] private Image progress_, winImage_, loseImage_, edge_;
    [Ui] private SceneObject own_, you_;
    [Ui] private List<uDeathMatchStatistics_UnitSlot> heroSlots_;

    public Color BarColour { set => progress_.Color = value; }

    // The player with his share of what his team did, and his heroes below him.
    Box ILook.Look()
    {
        var look = Column(
            Row(
                    Picture(out icon_, size: PictureSize).Framed(),
                    Column(
                            Row(
                                    Layers(Picture(out winImage_, "cup", 24), Picture(out loseImage_, "close", 18).Tint(Parchment.Worse))
                                        .Size(24),
                                    Heading(out name_).Tint(Theme.Cream).Hug(),
                                    Label("you").Tint(Parchment.Golden).As(out you_),
                                    Space(),
                                    Row(Picture("sword", 20), Note(out battlePoint_)).Tight().Hug(),
                                    Heading(out value_).Right().Width(uDeathMatchStatistics_UnitSlot.ValueWidth)
                                )
                                .Gap(6),
                            Row(
                                    Filling(out progress_, SharedBar.Ours).Height(14).Grow(),
                                    Row(Label(out percent_).Tint(Parchment.Faded), Label(out deciaml_).Tint(Parchment.Faded)).Flush().Hug()
                                )
                                .Gap(8)
                        )
                        .Flush()
                        .Grow()
                )
                .Gap(10),
            Row(Several(out heroSlots_, GlobalVariable.maxPartyMember_)).Gap(4)
        )
        .Gap(7)
        .On("slip")
        .Pad(16, 8)
        .InLightTheme()
        .WithOutcome(out edge_)
        .WithOwnLight(out own_);
        (name_.Wraps, name_.BestFit, name_.MinSize) = (false, true, 14);
        return look;
    }

    public void Init(uDeathMatchStatistics.UserStatistics user, List<BattleStatistic> heroes, bool isWin)
    {
        icon_.Sprite = PictureKinds.SquareScene.At(TeaGarden, DuelCards.SkinOfLeader(user.Image).Index);
        (name_.text, battlePoint_.text) = (user.NickName.AsPlain(), Utill.GetNumericString(user.BattlePower));
        (winImage_.Enabled, loseImage_.Enabled) = (isWin, !isWin);
        edge_.ShowOutcome(isWin);
        bool isOwn = user.UserId == Qel.Logics.User.MyId;
        own_.SetActive(isOwn);
        you_.SetActive(isOwn);
        foreach (var (i, cell) in heroSlots_.Index())
        {
            cell.SceneObject.SetActive(i < heroes.Count);
            if (i < heroes.Count) cell.Init(heroes[i]);
        }
    }

    /// <param name="max">What the whole team has done.</param>
    public void SetType(int type, long max)
    {
        long sum = 0;
        var heroes = heroSlots_.FindAll(static cell => cell.SceneObject.ActiveSelf && cell.HeroLog is not null);
        long best = heroes.Select(cell => cell.HeroLog![(Figure)type]).DefaultIfEmpty().Max();
        foreach (var cell in heroes)
        {
            cell.SetType(type, best, max);
            sum += cell.HeroLog![(Figure)type];
        }
        long hundredths = (long)Math.Round(10_000.0 * sum / Math.Max(max, 1));
        (value_.text, percent_.text, deciaml_.text) = (Utill.GetNumericString(sum), $"{hundredths / 100:00}", $".{hundredths % 100:00}%");
        progress_.Fill = hundredths / 10_000f;
    }
}

/// <summary>A hero's face, and below it what he has done.</summary>
public class uDeathMatchStatistics_UnitSlot : QelUIScenelet, ILook
{
    public const float ValueWidth = 104;
    private const string Faces = "herolist_small";
    private const float Width = 100, FaceSize = 74, BarHeight = 12, NameSize = 14, ShareSize = 14;

    private static readonly Color most = Color.Hex("F2A32C"), less = Color.Hex("6E6ABC");

    [Ui] private Image icon_, progress_, ground_;
    [Ui] private QelText name_, const_, percent_;
    [Ui] private SceneObject crown_;

    public BattleStatistic? HeroLog { get; private set; }

    Box ILook.Look()
    {
        // Nothing lies over his face: his share is told below it, by a bar and in numbers.
        var share = Filling(out progress_, less).Width(FaceSize).Height(BarHeight).Clipped();
        var look = Column(
                Place(
                        new Box("ground").As(out ground_).Inside(),
                        Picture(out icon_).Inside()
                    )
                    .Size(FaceSize)
                    .Framed()
                    .Over(Picture("crown", 30).As(out crown_), Alignment.UpperLeft, inset: -9),
                share,
                Row(Value(out const_).Hug(), Note(out percent_).Sized(ShareSize)).Gap(7).Center().Height(20),
                Note(out name_).Sized(NameSize).Center().Height(17)
            )
            .Gap(2)
            .Center()
            .Width(Width)
            .OnClick(OnHero);
        (name_.Wraps, name_.BestFit, name_.MinSize) = (false, true, 11);
        name_.Grows = false;
        const_.Grows = false;
        percent_.Grows = false;
        return look;
    }

    public void Init(BattleStatistic hero)
    {
        var unit = UnitTable.GetData((HeroLog = hero).Unit);
        ground_.Sprite = CommonSprites.GetTierFrameBgSmall(Math.Max((int)unit.Tier, 1), unit.eSubType == SubType.Awake);
        name_.text = unit.Name.zorLevelString();
        QelIcon?.At(Faces).Get(UnitSkinTable.GetData(unit.Skin).Icon, Qel.Consts.HeroConst.HeroDefaultIcon, icon_);
    }

    /// <param name="best">Of the heroes beside him.</param>
    /// <param name="max">What the whole team has done.</param>
    public void SetType(int type, long best, long max)
    {
        long value = HeroLog?[(Figure)type] ?? 0;
        // As long as the whole team's would be, so that the best of these fills his bar.
        progress_.Rect.Hold(Alignment.MiddleLeft, 2, 0, (FaceSize - 4) * Math.Max(max, 1) / Math.Max(best, 1), BarHeight - 4);
        progress_.Fill = (float)value / Math.Max(max, 1);
        (const_.text, percent_.text) = (Utill.GetNumericString(value), $"{100.0 * value / Math.Max(max, 1):0}%");
        bool isBest = value == best && value > 0;
        crown_.SetActive(isBest);
        const_.Color = isBest ? Parchment.Golden : Parchment.Ink;
        progress_.Color = isBest ? most : less;
    }

    public void OnHero()
    {
        if (HeroLog is null) return;
        var unit = UnitTable.GetData(HeroLog.Unit);
        string title = UnitSkinTable.GetData(unit.Skin).Title.zorLevelString();
        uTooltipPopup.OpenUI(
            uTooltipPopup.MakeTooltipPopupData(uTooltipPopup.eTooltipContentsType.SimpleInfo, unit.Name.zorLevelString(), title) with
            {
                unitTable = unit,
            },
            false
        );
    }
}
