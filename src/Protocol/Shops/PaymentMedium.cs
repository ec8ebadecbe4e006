/*
 * Numbers the means of payment from 1 to 20 without a gap, so 0 names none.
 * ShopProductRewards.Medium carries one of these values in a purchase's answer, so both ends must
 * agree on them. Dia, GreenDia, BlueDia and FreeBlueDia are four separate media.
 */
using Halvex;

namespace Qel.Shared;

/// <summary>What a player can pay with.</summary>
[Constants]
public static partial class PaymentMedium
{
    public const int GameMoney = 1;
    public const int Dia = 2;
    public const int KnightMedal = 3;
    public const int HeroCoin = 4;
    public const int FriendCoin = 5;
    public const int DMatchCoin = 6;
    public const int GreenDia = 7;
    public const int GuildCoin = 8;
    public const int BlueDia = 9;
    public const int HeroMileage = 10;
    public const int EquipMileage = 11;
    public const int EventCoin = 12;
    public const int GuildGold = 13;
    public const int GuildItem = 14;
    public const int GrandArenaCoin = 15;
    public const int LegendSummon = 16;
    public const int AncientAlchemy = 17;
    public const int SelectHeroSummon = 18;
    public const int GuildWarCoin = 19;
    public const int FreeBlueDia = 20;
}
