using Host;
using Qel.Shared;

namespace Qel.Logics;

[Pending("the battle set-up")]
public partial class Battle : BaseLogic<Battle>
{
    public string GameToken { get; set; } = "";
    public int PartyID { get; set; }
    public long LeaderID { get; set; }
    public int Stars { get; set; }

    public void ClearPlayerData()
    {
        PartyID = 0;
        LeaderID = 0;
    }

    [Pending("the battle set-up")]
    public Objects.BattlePlayer? GetMyInfo()
    {
        Pending.Note();
        return null;
    }

    [Pending("the battle set-up")]
    public void AddMyInfo() => Pending.Note();

    [Pending("the battle set-up")]
    public Objects.BattlePlayer? AddPlayer(int stageIndex, PlayerProfile profile, List<SelectMasterySkill>? masteries, Dictionary<BattleArrayLine, int>? lineSkills)
    {
        Pending.Note();
        return null;
    }

    [Pending("the battle set-up")]
    public void SetRewards(Rewards? rewards, List<int>? catalog, int mazeBoxId) => Pending.Note();

    [Pending("the battle set-up")]
    public void ClearRewards() => Pending.Note();

    [Pending("the battle set-up")]
    public void ProgressAllRewards() => Pending.Note();
}
