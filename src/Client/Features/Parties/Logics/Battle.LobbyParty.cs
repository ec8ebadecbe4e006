using Qel.Shared;

namespace Qel.Logics;

public partial class Battle
{
    /// <summary>The members of a party that the lobby has formed become the players of the battle. One without a set-up brings no
    /// skills.</summary>
    /// <param name="byTeams">Each team numbers its members, who then meet in pairs.</param>
    public void SetUserParty(
        UserParty party,
        List<MasterySkillAndBattleArray>? setUps,
        List<UserPartyReadyInfo>? readyInfos,
        bool byTeams = false
    )
    {
        ClearPlayerData();
        foreach (var profile in party.BattleProfiles ?? [])
        {
            var player = AddPlayer(byTeams ? Players.Count(other => other.IsATeam == profile.IamATeam) : 0, profile, null, []);
            if (setUps?.Find(record => record.UserId == player.UserID) is { } setUp) SetSkills(player, setUp);
            player.IsReady = readyInfos?.Find(info => info.UserId == player.UserID) is { IsReady: true };
        }
        (LeaderID, PartyID) = (party.LeaderId, party.Id);
    }
}
