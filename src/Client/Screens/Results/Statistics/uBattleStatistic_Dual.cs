using Host;
using Qel.Objects;
using static Kit;
using Figure = BattleStatistic.Type;

/// <summary>The figures of both sides of a duel, next to each other.</summary>
[Template("uis/kor/battle/battlestatistics_dual"), Window(eUIType.battle_BattleStatistic_Dual)]
public partial class uBattleStatistic_Dual : StatisticWindow, ILook
{
    public record UserProfile(long ID, int Level, string Nickname, int Image = 0)
    {
        public UserProfile(Qel.Shared.UserProfile profile) : this(profile.Id, profile.Level, profile.Nickname, profile.Image) { }
    }

    private const float MostHeight = 640, HeadHeight = 94, PlateWidth = 620;

    private static readonly string duellists = PopupScene.AtEnds("meadow_stage", "glad:m_knight_fire_101", "glad:m_bard_wood_404");

    [Ui] private QelText textPlayerName_, textEnemyName_;
    [Ui] private SharedBar shared_;
    [Ui] private SceneObject[] won_;
    [Ui] private uBattleStatistics_List player, enemy;

    Box ILook.Look() => Fitted(Popup(PopupSize.Full, Title("Statistics.title"), OnClose,
        uBattleStatistics_List.FigureTabs(out toggleList_, OnToggleBtnClick),
        Head(),
        Row(Widget(out player), Widget(out enemy)).Loose()), MostHeight);

    /// <summary>Both players where they have fought, and between them what each side has done.</summary>
    private Box Head()
    {
        var won = Several(out won_, 2, static (out mark, _) => WonRibbon().As(out mark).Hidden());
        return InScene(duellists, HeadHeight,
            Column(
                    Row(Heading(out textPlayerName_).Tint(Color.White).Left(), won[0], Space(), won[1],
                        Heading(out textEnemyName_).Tint(Color.White).Right()),
                    Widget(out shared_))
                .Tight().On("glass").Pad(16, 8).At(Alignment.MiddleCenter, 0, 0, PlateWidth, HeadHeight - 14));
    }

    /// <summary>A word on gold, for the side that has won.</summary>
    private static Box WonRibbon() =>
        Row(Value(out _, "won").Says(ResultTexts.VictoryText).Tint(Theme.Brown).Hug()).On("ribbon").Pad(34, 2).Hug();

    public void Init_Competition(
        Qel.Shared.UserProfile player,
        Qel.Shared.UserProfile enemy,
        List<BattleStatistic> playerHeroes,
        List<BattleStatistic> enemyHeroes
    ) => InitDuel(new(player), new(enemy), playerHeroes, enemyHeroes);

    public void Init_Occupy(
        Qel.Shared.UserProfile player,
        PvPPlayer enemy,
        List<BattleStatistic> playerHeroes,
        List<BattleStatistic> enemyHeroes
    ) => InitDuel(new(player), new(enemy.Id, enemy.Level, enemy.NickName, enemy.Image), playerHeroes, enemyHeroes);

    public void Init_DeathMatch(List<BattlePlayer> players, List<BattleStatistic> heroes, int team)
    {
        var rows = players.ConvertAll(RowOf);
        rows.ForEach(row => row.WinsTeam = (sbyte)team);
        InitTeams(rows, heroes);
    }

    /// <summary>An opponent whom nobody plays has the number of a text as his name, and its negative as his id.</summary>
    public void SetPlayerInfo(UserProfile player, UserProfile enemy)
    {
        textPlayerName_.text = player.Nickname.AsPlain();
        textEnemyName_.text =
            enemy.ID < 0 && int.TryParse(enemy.Nickname, out int name) && name == -enemy.ID
                ? name.zorLevelString()
                : enemy.Nickname.AsPlain();
    }

    public void OnToggleBtnClick(int type) => LayOut((Figure)type, false);

    protected override void LayOut(Figure type, bool forceClose)
    {
        player.SetStatistic(type, forceClose);
        enemy.SetStatistic(type, forceClose);
        shared_.Show(player.Total, enemy.Total);
    }

    private void ShowSides(int ownImage, int otherImage)
    {
        (player.SideColour, enemy.SideColour) = (SharedBar.Ours, SharedBar.Theirs);
        PopupScene.Show(
            this,
            DungeonTable.table_.FindData(Qel.Logics.Dungeon.instance.BattleDungeonIndex)?.DungeonResources,
            PopupScene.Of(DuelCards.SkinOfLeader(ownImage).Index, "glad"),
            PopupScene.Of(DuelCards.SkinOfLeader(otherImage).Index, "glad")
        );
        ShowWinner(BattleSceneCloser.instance is { IsWin: true });
    }

    private void ShowWinner(bool isOwn)
    {
        foreach (var (side, mark) in won_.Index()) mark.SetActive(isOwn == (side == 0));
    }

    private void InitDuel(UserProfile own, UserProfile other, List<BattleStatistic> playerHeroes, List<BattleStatistic> enemyHeroes)
    {
        SetPlayerInfo(own, other);
        ShowSides(own.Image, other.Image);
        player.Init(playerHeroes);
        enemy.Init(enemyHeroes);
        player.Places = enemy.Places = Math.Max(player.Count, enemy.Count);
        OnClick_Tab_Code(Figure.GivenDamage);
    }

    // Whoever only watched sees the first team on the left.
    private void InitTeams(List<UserBattleStatistics> players, List<BattleStatistic> heroes)
    {
        int own = players.Find(static row => row.UserId == Qel.Logics.User.MyId)?.Team ?? BattleSceneCloser.TeamA;
        textPlayerName_.text = ContestTexts.OwnTeamText.zorSystemString();
        textEnemyName_.text = ContestTexts.OtherTeamText.zorSystemString();
        foreach (var list in (ReadOnlySpan<uBattleStatistics_List>)[player, enemy])
        {
            var side = players.FindAll(row => row.Team == own == (list == player));
            Fill(list, side, heroes.FindAll(hero => side.Exists(row => row.UserId == hero.OwnerID)));
        }
        ShowSides(LeaderOf(true), LeaderOf(false));
        OnClick_Tab_Code(Figure.GivenDamage);

        int LeaderOf(bool isOwn) => players.Find(row => row.Team == own == isOwn)?.Image ?? 0;
    }
}
