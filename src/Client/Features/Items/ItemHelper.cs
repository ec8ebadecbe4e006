using Host;
using Qel.Shared;

namespace Qel.Helpers;

[Pending("the rewards and rules of items")]
public static partial class ItemHelper
{
    private static readonly Dictionary<eResrouceType, int> itemOf = new()
    {
        [eResrouceType.Gold] = 9999,
        [eResrouceType.Dia] = 9996,
        [eResrouceType.Energy] = 9997,
        [eResrouceType.HeroCoin] = 9989,
        [eResrouceType.WeeklyDungeonTicket] = 2,
        [eResrouceType.OccupyPvPTicket] = 9982,
        [eResrouceType.PVPCoin] = 9991,
        [eResrouceType.GreenDia] = 9990,
        [eResrouceType.FriendCoin] = 9985,
        [eResrouceType.DeathMatchTicket] = 9980,
        [eResrouceType.CompetitionTicket] = 9981,
        [eResrouceType.GuildCoin] = 9984,
        [eResrouceType.GuildRaidTicket] = 9979,
        [eResrouceType.DeathMatchCoin] = 9983,
        [eResrouceType.RaidTicket] = 10000,
        [eResrouceType.GuildDonateGold] = 9977,
        [eResrouceType.GuildDonateItem] = 9976,
        [eResrouceType.BlueDia] = 9975,
        [eResrouceType.GrandArenaTicket] = 9971,
        [eResrouceType.GrandArenaCoin] = 9972,
        [eResrouceType.GuildWarCoin] = 10021,
        [eResrouceType.FreeBlueDia] = 9965,
        [eResrouceType.HeroMileage] = 9973,
        [eResrouceType.EquipMileage] = 9974,
        [eResrouceType.GuildWarTicket] = 10022,
        [eResrouceType.WorldRaidTicket] = 10015,
        [eResrouceType.PaidBlueDia] = 9975,
    };

    // The last two are only looked up in one direction.
    private static readonly Dictionary<int, eResrouceType> resourceOf =
        itemOf.Where(static p => p.Key is not (eResrouceType.WorldRaidTicket or eResrouceType.PaidBlueDia)).ToDictionary(static p => p.Value, static p => p.Key);

    /// <summary>The item that stands for a resource; -1 when none does.</summary>
    public static int GetResourceIndex(eResrouceType type) => itemOf.GetValueOrDefault(type, -1);

    public static eResrouceType GetResourceType(int itemIndex) => resourceOf.GetValueOrDefault(itemIndex);

    [Pending("the rewards and rules of items")]
    public static bool CheckEnoughResource(int itemIndex, long amount)
    {
        Pending.Note();
        return default;
    }

    [Pending("the rewards and rules of items")]
    public static void ProcessReward(int itemIndex, int count) => Pending.Note();

    [Pending("the rewards and rules of items")]
    public static void ProcessReward(EquipItem? equipItem, bool autoLock) => Pending.Note();

    [Pending("the rewards and rules of items")]
    public static void ProcessPayment(int itemIndex, int count) => Pending.Note();

    [Pending("the rewards and rules of items")]
    public static void ProcessRewards(Rewards? rewards, bool autoLock) => Pending.Note();

    [Pending("the rewards and rules of items")]
    public static void ProcessHeroRewards(List<UnitReward>? rewards, bool autoLock) => Pending.Note();

    [Pending("the rewards and rules of items")]
    public static Rewards? GetDeleteDummyItemRewards(Rewards? rewards)
    {
        Pending.Note();
        return rewards;
    }

    [Pending("the rewards and rules of items")]
    public static void RespnseUseItem(ItemUseResp resp, int itemCount) => Pending.Note();

    [Pending("the rewards and rules of items")]
    public static void ResponseUseExpItemToHero(HeroExpResp? resp, long heroId, int itemIndex, int itemCount) => Pending.Note();

    [Pending("the rewards and rules of items")]
    public static long GetEquipIgnoreOptionKey(EquipItemTable table)
    {
        Pending.Note();
        return default;
    }

    [Pending("the rewards and rules of items")]
    public static string GetEquipOptionTypeName(OptionType type)
    {
        Pending.Note();
        return "";
    }

    [Pending("the rewards and rules of items")]
    public static int GetEquipTextIndexOfItemSubType(ItemSubType type)
    {
        Pending.Note();
        return default;
    }

    [Pending("the rewards and rules of items")]
    public static string GetEquipTextOfItemSubType(ItemSubType type)
    {
        Pending.Note();
        return "";
    }

    [Pending("the rewards and rules of items")]
    public static bool GetLocation(ItemTable table, out string location)
    {
        Pending.Note();
        location = "";
        return default;
    }

    [Pending("the rewards and rules of items")]
    public static List<Objects.Item.ItemInfo>? GetRandomBoxItemInfoListInItemTable(ItemTable table)
    {
        Pending.Note();
        return null;
    }

    [Pending("the rewards and rules of items")]
    public static List<int> GetRandomBoxRewards(ItemTable table, int tableKind)
    {
        Pending.Note();
        return [];
    }

    [Pending("the rewards and rules of items")]
    public static GrowthType GetTranscendGrowthType(ItemTable table)
    {
        Pending.Note();
        return GrowthType.EquipTranscendence_Waepon;
    }

    [Pending("the rewards and rules of items")]
    public static string GetValueTypeOfStatus(float value, StatusType type, bool isRate)
    {
        Pending.Note();
        return "";
    }

    [Pending("the rewards and rules of items")]
    public static bool IsCrystalMaterialItem(int itemIndex)
    {
        Pending.Note();
        return default;
    }

    [Pending("the rewards and rules of items")]
    public static bool IsEquipReforgeMaterialItem(ItemTable table)
    {
        Pending.Note();
        return default;
    }

    [Pending("the rewards and rules of items")]
    public static bool IsEquipMaterialItem(ItemTable table)
    {
        Pending.Note();
        return default;
    }

    [Pending("the rewards and rules of items")]
    public static bool IsEquipItem(ItemTable table)
    {
        Pending.Note();
        return default;
    }

    [Pending("the rewards and rules of items")]
    public static bool IsLockAndUpgradeMaterialEquip(long serial)
    {
        Pending.Note();
        return default;
    }

    [Pending("the rewards and rules of items")]
    public static void OnItemTooltip(int itemIndex, bool enableSelectOption) => Pending.Note();
}
