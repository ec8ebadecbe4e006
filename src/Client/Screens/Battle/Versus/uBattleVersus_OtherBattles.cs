using BattleSystem;
using Host;
using static Host.Alignment;
using static HudLooks;

/// <summary>How another pair of a death match stands. A click takes the camera there, and a second one back.</summary>
public class uBattleVersus_OtherBattles : Component, IPointerClick
{
    private const float Width = 300, Height = 60;

    [Set] private Transform myleaderImagePos_ = null!, userleaderImagePos_ = null!;
    [Set] private UIProgressbar playerHP_ = null!, enemyHP_ = null!;
    [Set] private QelText playerName_ = null!, enemyName_ = null!;

    private readonly Dictionary<long, (long UserId, float HP, float MaxHP)> heroes = [];
    private long userID_, enemyUserID_;

    public static uBattleVersus_OtherBattles Design(SceneObject window, int slot)
    {
        var ground = Plate(window, $"otherBattle{slot}", "glass").At(UpperLeft, 12, 130 + slot * (Height + 6), Width, Height);
        ground.RaycastTarget = true;
        var entry = ground.SceneObject.Hidden().AddComponent<uBattleVersus_OtherBattles>();
        (entry.myleaderImagePos_, entry.playerName_, entry.playerHP_) = Side("player", UpperLeft, MiddleLeft, Mana);
        (entry.userleaderImagePos_, entry.enemyName_, entry.enemyHP_) = Side("enemy", UpperRight, MiddleRight, Danger);
        return entry;

        (Transform, QelText, UIProgressbar) Side(string name, Alignment corner, Alignment letters, Color color) => (
            Node(ground.SceneObject, name).At(corner, 6, 6, 48, 48).Transform,
            Words(ground.SceneObject, name + "Name_", 15, at: letters).At(corner, 58, 8, 88, 22),
            Gauge(ground.SceneObject, name + "HP_", color).At(corner, 58, 36, 88, 12));
    }

    /// <param name="isLeftOurs">Whether the player fights on the side of those at the left.</param>
    public void ShowAllegiance(bool isLeftOurs)
    {
        playerHP_.SetProgressColor(isLeftOurs ? Mana : Danger);
        enemyHP_.SetProgressColor(isLeftOurs ? Danger : Mana);
    }

    public void SetPlayer(long userID, int image, string nickName)
    {
        (userID_, playerName_.text) = (userID, nickName.AsPlain());
        DuelCards.ShowLeaderImage(myleaderImagePos_, image);
    }

    public void SetEnemy(long userID, int image, string nickName)
    {
        (enemyUserID_, enemyName_.text) = (userID, nickName.AsPlain());
        DuelCards.ShowLeaderImage(userleaderImagePos_, image);
    }

    public void AddHero(long userID, long heroID, float hp, float maxHp)
    {
        if (userID != userID_ && userID != enemyUserID_) return;
        heroes[heroID] = (userID, Math.Max(hp, 0), maxHp);
        (playerHP_.Value, enemyHP_.Value) = (ShareOf(userID_), ShareOf(enemyUserID_));
    }

    public void SetProgressBar(long heroId, float hp, float maxHp)
    {
        if (heroes.TryGetValue(heroId, out var hero)) AddHero(hero.UserId, heroId, hp, maxHp);
    }

    public void Release()
    {
        userID_ = enemyUserID_ = 0;
        heroes.Clear();
        SceneObject.SetActive(false);
    }

    public void OnChangeCamera()
    {
        var battle = Qel.Logics.Battle.instance;
        if (
            BattleGame.Instance == null
            || battle.GetMyInfo() is not { } me
            || battle.GetPlayerInfo(me.IsATeam ? userID_ : enemyUserID_) is not { } mate
        )
            return;
        var info = BattleGame.Instance.BattleInfo;
        var watched = info.FocusPlayerID == mate.UserID ? me : mate;
        info.FocusPlayerID = watched.UserID;
        if (
            CameraManager.instance != null
            && battle.GetDeathMatchStartPosition(info.roundIdx, watched.IsATeam, watched.StageIndex, 0) is { } start
        )
            CameraManager.instance.Transform.Position = start.Transform.Position;
    }

    void IPointerClick.OnPointerClick(PointerEvent e) => OnChangeCamera();

    private float ShareOf(long userId)
    {
        var his = heroes.Values.Where(hero => hero.UserId == userId).ToList();
        return his.Sum(static hero => hero.HP) / Math.Max(1, his.Sum(static hero => hero.MaxHP));
    }
}
