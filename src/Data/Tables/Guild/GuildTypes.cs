namespace Qel.Shared;

public enum EmblemType
{
    Outline = 1, Background = 2, Symbol = 3
}

public enum GMType
{
    None = 0, Beginner = 1, Normal = 2, Max = 3, Count = 2
}

public enum GMContents
{
    None = 0, GuildAttend = 1, GuildDonate = 2, GuildRaidClear = 3, GuildWar = 4, GuildCoinShop = 5, GuildScore = 6, GuildRaidAttend = 7,
    Max = 8, Count = 7
}
