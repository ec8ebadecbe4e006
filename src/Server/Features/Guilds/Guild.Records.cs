/*
 * Turns the stored state into the messages a client reads. Describe fills what brief and full
 * record share, and Record adds the treasury, the mission, the members and the skills. Portrait
 * does the same for a player, and Roll builds on it for each seat.
 */
namespace Server.Features;

// A guild as the client gets to see it.
internal sealed partial record Guild
{
    /// <summary>All four, also those at level 0.</summary>
    public List<Skill> Skills => [.. GuildRules.Skills.Select(skill => new Skill { Id = skill.Id, Level = State.SkillLevels.GetValueOrDefault(skill.Id) })];

    public static T Portrait<T>(Player player) where T : GuildUserBase, new() => new()
    {
        UserId = player.Id, Name = player.Profile.Nickname, Level = player.Profile.Level, Image = player.Profile.Image,
        BattlePoint = player.Power, IsOnline = player.IsOnline, LastLogoffTime = player.LastSeen,
    };

    public GuildBrief Brief() => Describe<GuildBrief>();

    public GuildRecord Record()
    {
        // Reading Mission may start the next one, so it is read once and all mission fields come
        // from the same object.
        var (record, state, mission) = (Describe<GuildRecord>(), State, Mission);
        (record.RegDate, record.Exp, record.GuildGold, record.GuildItem, record.MasterLv) = (state.Founded, state.Exp, state.Gold, state.Items, Master.Profile.Level);
        (record.MissionId, record.MissionStartTime, record.MissionEndTime, record.MissionCount) = (mission.Id, mission.Start, mission.End, mission.Count);
        // Always as long as Milestones: with one reached, its time comes first and the Unix epoch
        // fills the other places.
        record.MissionMilestoneTime = [.. mission.Reached, .. Enumerable.Repeat(DateTime.UnixEpoch, GuildRules.Milestones - mission.Reached.Count)];
        (record.UserList, record.GuildSkill) = (Roll<GuildUserRecord>(), Skills);
        return record;
    }

    /// <summary>The members, the highest first.</summary>
    public List<T> Roll<T>() where T : GuildUserBase, new() => [.. State.Members.OrderBy(static member => member.Class).Select(member =>
    {
        var line = Portrait<T>(new(Realm, member.Id));
        line.Class = (byte)member.Class;
        // Only the full record carries these two, so a plainer list is spared the look into the
        // raid.
        if (line is GuildUserRecord own) (own.RegDate, own.RaidCount) = (member.Joined, new GuildRaid(this).ShareOf(member.Id).Battles);
        return line;
    })];

    /// <summary>
    /// Needs a seated master, for Master throws where there is none.
    /// </summary>
    private T Describe<T>() where T : GuildBrief, new() => new()
    {
        GuildId = Id, Name = Name, Image = State.Image, Point = State.Point, Level = (short)State.Level, JoinLv = State.JoinLv, IsPublic = State.Admission,
        MasterUserId = Master.Id, MasterName = Master.Profile.Nickname, UserCnt = State.Members.Count, Notice = State.Notice,
    };
}
