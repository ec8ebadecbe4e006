using Host;
using Qel.Objects;
using static Kit;
using Figure = BattleStatistic.Type;

/// <summary>The figures of both sides of a duel, next to each other.</summary>
[Template("uis/kor/battle/battlestatistics_dual")]
public partial class uBattleStatistic_Dual : StatisticWindow, ILook
{
    public record UserProfile(long ID, int Level, string Nickname)
    {
        public UserProfile(Qel.Shared.UserProfile profile) : this(profile.Id, profile.Level, profile.Nickname) { }
    }

    [Ui] private QelText textPlayerName_, textEnemyName_;
    [Ui] private uBattleStatistics_List player, enemy;

    Box ILook.Look() => Fitted(Popup(PopupSize.Full, Title("Statistics.title"), OnClose,
        uBattleStatistics_List.FigureTabs(out toggleList_, OnToggleBtnClick),
        Row(Column(Value(out textPlayerName_).Tint(Color.Hex("5CD3FF")).Center(), Widget(out player)),
            Column(Value(out textEnemyName_).Tint(Color.Hex("FF7A85")).Center(), Widget(out enemy))).Loose()));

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
    ) => InitDuel(new(player), new(enemy.Id, enemy.Level, enemy.NickName), playerHeroes, enemyHeroes);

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
    }

    private void InitDuel(UserProfile own, UserProfile other, List<BattleStatistic> playerHeroes, List<BattleStatistic> enemyHeroes)
    {
        SetPlayerInfo(own, other);
        player.Init(playerHeroes);
        enemy.Init(enemyHeroes);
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
        OnClick_Tab_Code(Figure.GivenDamage);
    }
}
