using Qel.Shared;

namespace Server.Features;

/// <summary>
/// Takes the war from phase to phase. Only guilds with a real member go through it; a guild of sample players is called up when one of them
/// needs an opponent. A round that began is fought to its end, however long the server was off; those that it missed whole don't take place.
/// </summary>
internal sealed class WarCycle(Realm realm)
{
    private static readonly TimeSpan firstAttack = TimeSpan.FromSeconds(10);

    public WarPhase Phase => new(Calendar.Phase ?? WarPhase.At(realm.Now).Number);

    private WarCalendar Calendar => realm.Store.Get<WarCalendar>();
    private List<Army> Armies => [.. Guild.All(realm).Where(static guild => !guild.IsSample).Select(static guild => new Army(guild))];

    /// <summary>The armies that have been in a war, also those of sample players.</summary>
    private List<Army> Veterans => [.. realm.Store.Keys<WarState>().Select(id => Guild.Find(realm, id)).OfType<Guild>().Select(static guild => new Army(guild))];

    /// <returns>The phase that it is now.</returns>
    public WarPhase CatchUp()
    {
        var (before, present) = (Phase, WarPhase.At(realm.Now));
        if (before.Number > present.Number)
        {
            // The clock was ahead, and that round hasn't come yet.
            Veterans.ForEach(static army => army.Disband());
            Calendar.NextAttacks.Clear();
            before = present;
        }
        Calendar.Phase = before.Number;
        while (Phase.Number < present.Number)
        {
            var ending = Phase;
            var next = ending.Status == GuildWarStatusType.None ? present.FirstOfRound : ending.Next;
            End(ending, next);
            Calendar.Phase = next.Number;
        }
        if (Phase != before) Announce();
        LetSamplesAttack(Phase, realm.Now);
        return Phase;
    }

    private void End(WarPhase ending, WarPhase next)
    {
        switch (ending.Status)
        {
            case GuildWarStatusType.MemberPairing:
                foreach (var army in Armies)
                {
                    army.Gather();
                    army.RegisterIfItActsAlone();
                }
                break;
            case GuildWarStatusType.LeaderPairing:
                Match(next);
                break;
            case GuildWarStatusType.Battle:
                LetSamplesAttack(ending, next.Start);
                Veterans.FindAll(static army => army.State.IsRegistered).ForEach(army => army.SettleRound(ending));
                Veterans.ForEach(static army => army.Disband());
                Calendar.NextAttacks.Clear();
                break;
            default:
                if (next.Week != ending.Week) Veterans.ForEach(army => army.SettleWeek(ending.Season));
                if (next.Season == ending.Season) break;
                Veterans.ForEach(army => army.SettleSeason(ending.Season));
                realm.Store.All<GuildWarPlayer>().ForEach(static warrior => warrior.Rounds.Clear());
                break;
        }
    }

    /// <summary>Guilds of real players meet each other, the strongest first; one that is left over meets the sample guild most like it.</summary>
    private void Match(WarPhase battle)
    {
        Armies.FindAll(static army => army.Commander.IsSample).ForEach(static army => army.RegisterIfItActsAlone());
        Veterans.FindAll(static army => !army.State.IsRegistered).ForEach(static army => army.Disband());
        foreach (var pair in Veterans.Where(static army => army.State.IsRegistered).OrderByDescending(static army => army.Entrants.Sum(static one => (long)one.Power)).Chunk(2))
        {
            var (one, other) = (pair[0], pair.ElementAtOrDefault(1) ?? CallUp(pair[0]));
            Begin(one, other);
            if (other is not null) Begin(other, one);
        }

        void Begin(Army army, Army? opponent)
        {
            army.Deploy();
            (army.State.Opponent, army.State.Record, Calendar.NextAttacks[army.Guild.Id]) = (opponent?.Guild.Id ?? 0, new() { GuildId = army.Guild.Id }, battle.Start + firstAttack);
            army.Say(opponent is null ? GuildWarSituationType.BattleUnearned : GuildWarSituationType.BattleStart);
        }
    }

    private Army? CallUp(Army waiting)
    {
        int last = waiting.State.History.FirstOrDefault()?.OpponentGuild?.GuildId ?? 0;
        double level = LevelOf(waiting.Guild);
        var guild = Guild.All(realm).Where(guild => guild.IsSample && guild.State.Members.Count >= WarRules.LeastMembers)
            .Where(guild => realm.Store.Find<WarState>(guild.Id) is not { IsRegistered: true })
            .MinBy(guild => (guild.Id == last, guild.State.Members.Count < waiting.Entrants.Count, Math.Abs(LevelOf(guild) - level)));
        if (guild is null) return null;
        var army = new Army(guild);
        army.Mirror(waiting);
        army.RegisterIfItActsAlone();
        return army;

        static double LevelOf(Guild guild) => guild.Members.Average(static member => member.Profile.Level);
    }

    /// <summary>Sample players spread their attacks evenly over what is left of the battle.</summary>
    private void LetSamplesAttack(WarPhase battle, DateTime until)
    {
        var due = Calendar.NextAttacks;
        while (due.Count > 0 && due.MinBy(static next => next.Value) is var (id, time) && time < until)
        {
            int left = Guild.Find(realm, id) is { } guild ? new Army(guild).LetSampleAttack(time) : 0;
            if (left > 1) due[id] = time + (battle.Next.Start - time) / left + TimeSpan.FromSeconds(1);
            else due.Remove(id);
        }
    }

    private void Announce()
    {
        foreach (var player in realm.Players.Online.Where(static player => player.Guild is not null))
            foreach (var push in (ServiceNotification[])(Phase.Status switch
                     {
                         GuildWarStatusType.MemberPairing => [new GuildWarMemberPairingStartEvent()],
                         GuildWarStatusType.LeaderPairing => [new GuildWarMemberPairingEndEvent(), new GuildWarLeaderPairingStartEvent()],
                         GuildWarStatusType.Battle => [new GuildWarLeaderPairingEndEvent(), new GuildWarBattleStartEvent()],
                         _ => [new GuildWarBattleEndEvent()],
                     }))
                player.Push(push);
    }
}
