using Host.Desktop;
using Server;
using Server.Features;

namespace Journeys.Features;

internal sealed class Guilds : JourneyFeature
{
    private const int Emblem = 0x03_01_22_04, Gold = 2_000_000, Oil = 2000;

    /// <summary>
    /// "guild ID [CLASS]": the player belongs to that sample guild. "guildmaster MEMBERS": he leads a well stocked guild of so many, himself included.
    /// </summary>
    protected override Dictionary<string, Action<Player, int[]>> Gifts => new()
    {
        ["guild"] = static (player, n) =>
        {
            var guild = Guild.Find(player.Realm, n[0])!;
            guild.Admit(player);
            if (n.Length > 1) guild.Appoint(player, (sbyte)n[1]);
        },
        ["guildmaster"] = static (player, n) =>
        {
            var guild = Guild.Found(player, "Marigolds", Emblem);
            guild.Stock(Gold, Oil);
            foreach (var sample in player.Realm.Players.Samples.FindAll(static sample => sample.Guild is null).TakeLast(n[0] - 1)) guild.Admit(sample);
        },
    };

    /// <summary>"expelled": the guild's master throws the player out. "bossleft HP": others have worn the boss of the running raid down to so much.</summary>
    public override void AddOrders(InputScript script, Installation game)
    {
        script.Add("expelled", _ => Change(static player => player.RequireGuild().Release(player, player.RequireGuild().Master)));
        script.Add("bossleft", words => Change(player =>
        {
            var raid = GuildRaids.RaidOf(player);
            raid.State.Damage = raid.BossHp - (int)InputScript.Number(words[0]);
        }));

        object[] Change(Action<Player> change)
        {
            game.Change(change);
            return [];
        }
    }
}
