using Host;
using Qel.Shared;
using static Host.Alignment;
using static HudLooks;

// Battles between players who are all there: the wait for the others, their scores, and the fights beside the player's own.
public partial class uPVPBattleVersus
{
    private const int OtherFights = GlobalVariable.maxDeathMatchPlayerCount_ / 2 - 1;

    [Set] private SceneObject top_ = null!, wait_ = null!;
    [Set] private List<uBattleVersus_OtherBattles> otherBattles_ = [];

    public void ShowWait() => ShowWait(true);

    public void AddPlayerOtherBattle(int slot, long id, int iconIndex, string nickName, bool ally)
    {
        if (otherBattles_.ElementAtOrDefault(slot) is not { } entry) return;
        entry.SceneObject.SetActive(true);
        entry.ShowAllegiance(IsOurs(isATeam: true));
        if (ally) entry.SetPlayer(id, iconIndex, nickName);
        else entry.SetEnemy(id, iconIndex, nickName);
    }

    public void AddHeroFromOtherBattle(int slot, long userID, long heroID, float hp, float maxHp)
    {
        if (otherBattles_.ElementAtOrDefault(slot) is { } entry) entry.AddHero(userID, heroID, hp, maxHp);
    }

    private void ShowWait(bool waits)
    {
        wait_.SetActive(waits);
        top_.SetActive(!waits);
    }

    // Here the left side is team A, to which the player may not belong.
    private static bool IsOurs(bool isATeam) => Qel.Logics.Battle.instance.GetMyInfo() is not { } me || me.IsATeam == isATeam;

    /// <summary>Of several players on a side, the first stands for all.</summary>
    private static void AddContestant(VersusSide side, long id, string nickName)
    {
        if (side.UserId != 0 || Qel.Logics.Battle.instance.GetPlayerInfo(id) is not { } player) return;
        long score = BattleContents.Current == DungeonType.DeathMatch ? player.DMatchScore : ContestTexts.Shown(player.CPvPScore);
        side.ShowAllegiance(IsOurs(player.IsATeam));
        var grade = ContestRules.GradeOf(Qel.Helpers.ContentHelper.GetPvpType(BattleContents.Current), score);
        if (grade is null) QelDebug.LogError($"PvPPrizeTable is null! [ pvpPoint :  {score} ]");
        side.SetPlayer(
            id,
            nickName,
            player.UserProfile.Image,
            player.UserProfile.Level,
            $"{ContestTexts.ScoreText.zorSystemString()} {Utill.GetNumericString(score)}",
            grade
        );
    }

    private void InitContests()
    {
        ShowWait(false);
        foreach (var entry in otherBattles_) entry.Release();
    }

    private void DesignContests(SceneObject all, SceneObject top)
    {
        top_ = top;
        wait_ = Ribbon(all, nameof(wait_), Night, Theme.Gold).At(MiddleCenter, 0, 0, 900, 80).SceneObject.Hidden();
        Words(wait_, "words", 28, caption: "uPVPBattleVersus.waiting");
        otherBattles_ = [.. Enumerable.Range(0, OtherFights).Select(slot => uBattleVersus_OtherBattles.Design(all, slot))];
    }
}
