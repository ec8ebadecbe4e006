/*
 * Names the numbers that BuffTable stores for the popup, target and effect of a buff. Only
 * BuffPopupType has a real value at 0.
 */
namespace Qel.Shared;

public enum BuffPopupType
{
    MainBuffPopup = 0, EventBuffPopup = 1, CommonBuffPopup = 2, Max = 3, Count = 3
}

public enum BuffItemTarget
{
    None = 0, Oneself = 1, GuildMember = 2, Max = 3, Count = 2
}

public enum BuffItemType
{
    None = 0, Gold = 1, AccountExp = 2, HeroExp = 3, EventDropRate = 4, EventDropAmount = 5, HeroCoin = 6, Battle = 7,
    EventPointAmount = 8, Max = 9, Count = 8
}
