/*
 * Fills a new realm with guilds of sample players and then lets those players deal with whoever is
 * online. Make founds the guilds from the table below and leaves a realm that has some alone. Open
 * starts a timer that hands each online player to Attend, which calls Live for the guild he is in,
 * or Court if he has none; Live goes on to Knock where the master is no sample player. Delays are
 * kept by comparing a stored time with Now on each pass, and GuildSeeker carries such a time from
 * the Answered handler to Court.
 */
using static Qel.Shared.GuildAdmission;

namespace Server.Features;

/// <summary>When the player began to look for a guild, and whether one has invited him since.</summary>
[Saved("guild seeker")]
internal sealed class GuildSeeker
{
    public DateTime? Since { get; set; }
    public bool IsInvited { get; set; }
}

/// <summary>The guilds of the sample players, and what those do in and around the guilds of people who are logged in.</summary>
internal sealed class SampleGuilds : Feature
{
    /// <summary>
    /// Starting stock grows with the level: a guild of level 14 gets 14 * 150,000 = 2,100,000 gold
    /// and 14 * 120 = 1,680 items.
    /// </summary>
    private const int Seed = 23, ApplicantsAtOnce = 3, EnoughMembers = 12, GoldForEachLevel = 150_000, ItemsForEachLevel = 120;

    private static readonly TimeSpan round = TimeSpan.FromSeconds(5), thinking = TimeSpan.FromSeconds(30), noticing = TimeSpan.FromMinutes(3);

    /// <summary>
    /// The order matters: Make goes from the top and stops at the first guild that the remaining
    /// sample players can't fill, so the rows run from many members to few.
    /// </summary>
    private static readonly (string Name, int Members, int Level, byte Admission, byte JoinLv, string Notice)[] guilds =
    [
        ("Dawnwatch", 30, 14, GuildAdmission.Open, 1, "Thirty lanterns, one light. We are full for now."),
        ("IronOath", 11, 12, ByApplication, 70, "Veterans only. We enter every war."),
        ("Hearthside", 10, 9, GuildAdmission.Open, 1, "Everybody is welcome at our fire. Check in daily!"),
        ("Moonwell", 10, 8, ByApplication, 10, "Raids in the evening. Apply, we answer quickly."),
        ("Wayfarers", 9, 7, GuildAdmission.Open, 5, "The road is better together."),
        ("Nightowls", 5, 6, Closed, 1, "Old friends. We aren't looking for more."),
        ("Stormcrest", 4, 5, GuildAdmission.Open, 65, "For those who have seen the far worlds."),
        ("TeaParty", 4, 4, ByApplication, 1, "No duties, no hurry, plenty of cake."),
        ("Foxglove", 3, 3, GuildAdmission.Open, 15, "Small, but we donate every day."),
        ("Lamplit", 3, 2, ByApplication, 1, "New and eager. Grow with us."),
        ("Acorns", 2, 1, GuildAdmission.Open, 1, "Every oak began like this."),
        ("Hermits", 2, 1, Closed, 1, ""),
    ];

    protected override void Open()
    {
        Every(round, () => Players.Online.ForEach(Attend));
        When<Answered>((player, deed) =>
        {
            // Keeps the first time, so that asking for suggestions again doesn't restart the wait
            // in Court.
            if (deed.Request is GuildSuggestionReq) player.Own<GuildSeeker>().Since ??= Now;
        });
        When<JoinedGuild>((player, _) => Store.Remove<GuildSeeker>(player.Id));
    }

    /// <summary>Does nothing where there are guilds already. About a quarter of the sample players stay free, for the player's own guild.</summary>
    public static void Make(Realm realm)
    {
        if (Guild.All(realm).Count > 0) return;
        var chance = new Chance(Seed);
        var free = new Queue<Player>(chance.Shuffled(realm.Players.Samples));
        // TakeWhile is evaluated between the turns of the loop, so it sees the queue as the
        // earlier guilds have left it.
        foreach (var (place, plan) in guilds.Index().TakeWhile(planned => planned.Item.Members <= free.Count))
        {
            var members = Enumerable.Range(0, plan.Members).Select(_ => free.Dequeue()).OrderByDescending(static member => member.Profile.Level).ToList();
            var guild = Guild.Found(members[0], plan.Name, Emblem(place));
            members.Skip(1).ToList().ForEach(guild.Admit);
            if (members.Count > 3) (guild.State.Members[1].Class, guild.State.Members[2].Class) = (GuildType.ViceMaster, GuildType.Manager);
            (guild.State.Notice, guild.State.Admission, guild.State.JoinLv) = (plan.Notice, plan.Admission, plan.JoinLv);
            var level = GuildLevelTable.GetData(plan.Level);
            guild.GainExp(level.AccumGuildExp - chance.Between(1, level.NeedGuildExp));
            guild.Stock(plan.Level * GoldForEachLevel, plan.Level * ItemsForEachLevel);
            // Two guild levels past the unlock add one skill level, rounded down: unlocked at 5, a
            // skill stands at 1 + (14 - 5) / 2 = 5 in a guild of level 14.
            foreach (var skill in GuildRules.Skills.Where(skill => skill.UnlockLevel <= plan.Level))
                guild.State.SkillLevels[skill.Id] = 1 + (plan.Level - skill.UnlockLevel) / 2;
        }
    }

    /// <summary>A light sign on a deep cloth; the palette has rows of twelve hues, from light to dark.</summary>
    private static int Emblem(int place)
    {
        const int Hues = 12;
        int hue = place * 5 % Hues;
        // Packs four numbers into one int, a byte each. Place 1 has hue 5 and gives, from the
        // lowest byte up, 1, 3 * 12 + 5 = 41, 8 and 8.
        return place % Hues | ((2 + place % 2) * Hues + hue) << 8 | (place * 7 + 1) % 16 << 16 | (hue + 3) % Hues << 24;
    }

    private void Attend(Player player)
    {
        if (player.Guild is { } guild) Live(guild);
        else Court(player);
    }

    private void Court(Player player)
    {
        if (Guild.Find(Realm, player.Own<Membership>().AppliedTo) is { Master.IsSample: true, IsFull: false } asked)
        {
            if (asked.State.Applicants[player.Id] + thinking <= Now) asked.Accept(player);
            return;
        }
        var seeker = player.Own<GuildSeeker>();
        // An unset Since makes the comparison false and so returns here. Turning it round to Since
        // + noticing > Now would let players through who never asked for suggestions.
        if (seeker.IsInvited || !(seeker.Since + noticing <= Now)) return;
        seeker.IsInvited = true;
        Guild.Ranking(Realm).Find(guild => guild is { Master.IsSample: true, IsFull: false, State.Admission: ByApplication }
            && guild.State.JoinLv <= player.Profile.Level)?.Invite(player);
    }

    private void Live(Guild guild)
    {
        // The list is complete before the first guest is admitted, so the loop doesn't read the
        // invitations while Admit changes the guild. IsFull is asked again for each guest, since
        // the one before may have taken the last seat.
        foreach (var guest in guild.Invitations().Where(sent => sent.Value + thinking <= Now).Select(sent => Players[sent.Key]).ToList())
            if (guest is { IsSample: true, Guild: null } && !guild.IsFull) guild.Admit(guest);
        foreach (var member in guild.Members.Where(static member => member.IsSample && !Guild.HasCheckedIn(member)))
        {
            guild.CheckIn(member);
            guild.Receive(member, Chance.Between(1, 3), Chance.Between(1, 3));
        }
        if (!guild.Master.IsSample && guild.State.Founded + thinking <= Now) Knock(guild);
    }

    private void Knock(Guild guild)
    {
        var state = guild.State;
        // With 10 members and 1 applicant, Min(3, 12 - 10) - 1 leaves 1 wanted; from 12 members on
        // nobody is. Waiting applicants count, so later passes don't pile up more.
        int wanted = Math.Min(ApplicantsAtOnce, EnoughMembers - state.Members.Count) - state.Applicants.Count;
        if (wanted <= 0 || state.Admission == Closed) return;
        // Sample players with an invitation from this guild are left out, because Live admits them
        // once they have thought it over.
        var free = Players.Samples.Where(sample => sample.Own<Membership>() is { GuildId: 0, AppliedTo: 0 } && !state.Invited.ContainsKey(sample.Id));
        foreach (var sample in Chance.Shuffled(free).Where(sample => sample.Profile.Level >= state.JoinLv).Take(wanted))
        {
            if (state.Admission == GuildAdmission.Open) guild.Admit(sample);
            else guild.Apply(sample);
        }
    }
}
