using Server;

namespace Journeys;

/// <summary>The player for whom everything is open. What he has of a feature, its <see cref="JourneyFeature"/> gives him.</summary>
internal static class Veteran
{
    public const short Level = 60;

    public static void Make(Player player)
    {
        var user = player.User;
        (player.Profile.Level, user.Exp) = (Level, UserLevelTable.GetData(Level - 1).AccumExp);
        (user.GameMoney, user.Dia, user.GreenDia, user.BlueDia) = (50_000_000, 50_000, 5000, 5000);
        user.KnightMedal = user.HeroCoin = user.FriendCoin = user.DMatchCoin = user.GuildCoin = user.GrandArenaCoin = user.GuildWarCoin = 900;
        user.Energy = UserLevelTable.GetData(Level).MaxEnergy;
        foreach (var feature in JourneyFeature.All) feature.Equip(player);
    }
}
