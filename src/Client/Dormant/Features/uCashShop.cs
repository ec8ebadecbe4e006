using Host;
using Qel.Shared;

/// <summary>The ranking of the guilds, as the guild's own screens show it.</summary>
public class uCashShopSlotList : uGuildRankingList;

public class uCashShop_Dia : uContentsShop_HeroDungeonPreparing;

public class uCashShop_Energy : uContentsShop_HeroDungeonPreparing;

public class uCashShop_Gold : uContentsShop_ItemBuffInfo;
