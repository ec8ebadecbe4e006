namespace Qel.Shared;

public enum LoadingType
{
    None = 0, UnitImage = 1, BackGroudImage = 2, Max = 3, Count = 2
}

public enum BannerType
{
    None = 0, Lobby = 1, Shop = 2, Max = 3, Count = 2
}
