using Host;
using Qel.Objects;
using static Kit;
using Figure = BattleStatistic.Type;

/// <summary>The figures of both sides of a duel, next to each other.</summary>
[Template("uis/kor/battle/battlestatistics_dual")]
public partial class uBattleStatistic_Dual : StatisticWindow, ILook
{
    public record UserProfile(long ID, int Level, string Nickname, int Image = 0)
    {
        public UserProfile(Qel.Shared.UserProfile profile) : this(profile.Id, profile.Level, profile.Nickname, profile.Image) { }
    }

    private const float FaceSize = 52, NameWidth = 200, MostHeight = 640;

    private static readonly Color blue = Color.Hex("3E9BEA"), red = Color.Hex("E8505F");
    private static readonly Color paleBlue = Color.Hex("8FE0FF"), paleRed = Color.Hex("FFA3AB");

    [Ui] private QelText textPlayerName_, textEnemyName_, playerTotal_, enemyTotal_;
    [Ui] private Image playerFace_, enemyFace_, enemyShare_, playerShare_;
    [Ui] private uBattleStatistics_List player, enemy;

    Box ILook.Look() => Fitted(Popup(PopupSize.Full, Title("Statistics.title"), OnClose,
        uBattleStatistics_List.FigureTabs(out toggleList_, OnToggleBtnClick),
        Row(
            Picture(out playerFace_, size: FaceSize).Framed(),
            Column(Value(out textPlayerName_).Tint(paleBlue), Heading(out playerTotal_).Tint(Color.White)).Flush().Width(NameWidth),
            Filling(out enemyShare_, red, out playerShare_, blue).Height(30).Grow(),
            Column(Value(out textEnemyName_).Tint(paleRed).Right(), Heading(out enemyTotal_).Tint(Color.White).Right())
                .Flush()
                .Width(NameWidth),
            Picture(out enemyFace_, size: FaceSize).Framed()),
        Row(Widget(out player), Widget(out enemy)).Loose()), MostHeight);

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
        var (own, other) = (player.Total, enemy.Total);
        (playerTotal_.text, enemyTotal_.text) = (Utill.GetNumericString(own), Utill.GetNumericString(other));
        enemyShare_.Fill = own + other > 0 ? 1 : 0;
        playerShare_.Fill = own + other > 0 ? (float)own / (own + other) : 0;
    }

    private void ShowSides(int ownImage, int otherImage)
    {
        (player.SideColour, enemy.SideColour) = (blue, red);
        ShowFace(playerFace_, ownImage);
        ShowFace(enemyFace_, otherImage);

        static void ShowFace(Image face, int image)
        {
            if (face.ShowIf(UnitSkinTable.table_.FindData(image) is not null)) face.Sprite = IconAtlases.Face($"{image}");
        }
    }

    private void InitDuel(UserProfile own, UserProfile other, List<BattleStatistic> playerHeroes, List<BattleStatistic> enemyHeroes)
    {
        SetPlayerInfo(own, other);
        ShowSides(own.Image, other.Image);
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
        ShowSides(LeaderOf(true), LeaderOf(false));
        OnClick_Tab_Code(Figure.GivenDamage);

        int LeaderOf(bool isOwn) => players.Find(row => row.Team == own == isOwn)?.Image ?? 0;
    }
}
