/*
 * Builds one made-up guild with six members and hands it to Guild.instance through
 * RespMyGuildInfo, the way a reply about the player's own guild is taken in. Join does this and
 * returns the record; Open and Listed both start from it. Open goes on to show a panel inside a
 * real uGuild window, while Listed wraps the record in the form that carries a rank and a user
 * list.
 */
using Qel.Helpers;
using Qel.Logics;
using Qel.Shared;

/// <summary>The guild of <see cref="SamplePlayer"/>, for the samples of windows.</summary>
internal static class SampleGuild
{
    /// <summary>
    /// The order matters: the first name is the master's, the last is the player's own, and level
    /// and battle points rise along the list.
    /// </summary>
    private static readonly string[] names = ["Galaxy", "Mossquill", "Emberfinch", "Frostheart", "Honeybell", "Rainsong"];

    /// <summary>A panel in the guild's window.</summary>
    public static void Open<T>(Action<uGuild> show, Action<Host.Component> shown, bool leads = false) where T : Host.Component =>
        UIManager.OpenUI<uGuild>(eUIType.lobby_Guild, window =>
        {
            // The guild has to be there before Init, which reads Guild.instance.MyGuildRecord to
            // choose what the hall shows.
            var guild = Join();
            // Join makes member 1 the master, so the player is an ordinary member unless this is
            // set. It precedes Init so that the panels are built for a leader.
            if (leads) guild.MasterUserId = Qel.Logics.User.MyId;
            window!.Init(uGuild.GuildContentsType.Main);
            show(window);
            // The panel is looked up only after show has run, as show is what brings it into the
            // window.
            shown(window.GetComponentInChildren<T>()!);
        });

    /// <summary>
    /// Members get ids 1 to 5 and the sixth gets the player's. Index 0 has level 42 and 48,200
    /// battle points, index 5 has level 67 and 83,850. The first two are online, and the skills
    /// have levels 2, 1, then 0.
    /// </summary>
    public static GuildRecord Join()
    {
        // Read once, so that all times in the record keep exact distances from each other.
        var now = TimeHelper.GetUtcNow();
        var guild = new GuildRecord
        {
            GuildId = 1,
            Name = "Hearthside",
            Image = 0x03_01_22_04,
            Level = 4,
            Exp = 6200,
            Point = 6200,
            JoinLv = 10,
            MasterUserId = 1,
            MasterName = names[0],
            UserCnt = names.Length,
            Notice = "Everybody is welcome at our fire. Check in daily!",
            GuildGold = 1_350_000,
            GuildItem = 1080,
            MissionId = 1,
            MissionCount = 52,
            MissionEndTime = now.AddHours(30),
            MissionMilestoneTime = [now, now.AddHours(-1), DateTime.UnixEpoch],
            GuildSkill =
            [
                .. GuildRules.Skills.Select(static (skill, i) => new Qel.Shared.Skill { Id = skill.Id, Level = Math.Max(0, 2 - i) }),
            ],
            UserList =
            [
                .. names.Select(
                    (name, i) =>
                        new GuildUserRecord
                        {
                            UserId = i == names.Length - 1 ? Qel.Logics.User.MyId : i + 1,
                            Name = name,
                            Level = 42 + 5 * i,
                            Image = UnitTable.GetData(201 + i).Skin,
                            BattlePoint = 48_200 + 7_130 * i,
                            Class = (byte)Math.Min(i + 1, GuildType.Member),
                            IsOnline = i < 2,
                            LastLogoffTime = now.AddHours(-7 * i),
                            RegDate = now.AddDays(-30),
                        }
                ),
            ],
        };
        Guild.instance.RespMyGuildInfo(new() { Guild = guild, UserDetail = new() { MilestoneReward1 = true }, Rank = 3 });
        return guild;
    }

    public static Qel.Objects.Guild Listed()
    {
        var guild = Join();
        // The user list is a new collection, so sorting or cutting it leaves the guild's own list
        // alone; the member records in it are shared.
        return new() { Info = guild, Rank = 3, UserList = [.. guild.UserList!] };
    }
}
