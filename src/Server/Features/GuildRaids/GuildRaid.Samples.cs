namespace Server.Features;

// Sample members raid too, one party at a time and slowly enough to leave some of the boss to the people.
internal sealed partial record GuildRaid
{
    /// <summary>The shares of the boss's HP that a member of the recommended power takes in a fight, and that anybody takes at most.</summary>
    private const double UsualShare = 0.015, LargestShare = 0.045;

    private static readonly TimeSpan sampleBattle = TimeSpan.FromMinutes(3), sampleRound = TimeSpan.FromMinutes(5), gathering = TimeSpan.FromMinutes(2);

    /// <summary>Where no person may open a raid, the master opens one a day, soon after a person has checked in.</summary>
    public void OpenFor(Player person)
    {
        if (!IsIdle || OpenedToday > 0 || !Guild.HasCheckedIn(person) || person.Own<Membership>().Detail.LastGuildCheckTime + gathering > Now) return;
        if (Guild.Members.Exists(member => !member.IsSample && Guild.ClassOf(member) <= GuildType.ViceMaster)) return;
        var affordable = Guild.Realm.Chance.Pick([.. RaidRules.Bosses(RaidType.Guild_Raid)]).DungeonIndex.Select(DungeonTable.table_.FindData).OfType<DungeonTable>()
            .Where(stage => GuildRaidRules.CostOf(stage) is { } cost && cost.RewardINum01 <= Guild.State.Items && cost.RewardINum02 <= Guild.State.Gold).ToList();
        if ((affordable.FindLast(stage => stage.StandardBattlePower <= person.Power) ?? affordable.FirstOrDefault()) is { } chosen) Open(chosen);
    }

    private void LetSamplesFight()
    {
        var state = State;
        while (state.Phase == GuildRaidStatusType.Start)
        {
            if (state.Battles.Find(static battle => battle is { Room: 0, IsOver: false }) is { } running)
            {
                if (running.Begun + sampleBattle > Now) return;
                Reckon(running);
            }
            else if (state.NextSampleBattle > Now || state.NextSampleBattle + sampleBattle > state.End) return;
            else
            {
                SendSampleParty(state.NextSampleBattle);
                state.NextSampleBattle += sampleRound;
            }
        }
    }

    private void SendSampleParty(DateTime when)
    {
        var fresh = Guild.Realm.Chance.Shuffled(Guild.Members).Where(member => member.IsSample && IsFree(member)).OrderBy(member => ShareOf(member.Id).Battles);
        var party = fresh.Take(GuildRaidRules.PartySize).Select(static (member, place) =>
            Seat.Describe(member, member.PartyFor(PartyType.Raid), place, isATeam: true).PlayerProfile!).ToList();
        if (party.Count > 0) Begin(party, when);
    }

    private void Reckon(RaidBattle battle)
    {
        long score = 0;
        foreach (long member in battle.Members)
        {
            double share = Math.Min(LargestShare, UsualShare * Guild.Realm.Players[member].Power / Stage.StandardBattlePower);
            long damage = Math.Min(HpLeft - score, (long)(BossHp * share * (0.8 + 0.4 * Guild.Realm.Chance.Fraction())));
            Credit(member, damage: damage);
            score += damage;
        }
        battle.IsOver = true;
        Score(battle, score, battle.Begun + sampleBattle);
    }
}
