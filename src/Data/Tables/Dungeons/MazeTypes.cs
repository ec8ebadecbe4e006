namespace Qel.Shared;

public enum GroupType
{
    none = 0, Easy = 1, Normal = 2, Hard = 3, VeryHard = 4, Hell = 5, Abyss = 6, Max = 7, Count = 7
}

public enum SpotType
{
    Monster = 0, Player = 1, Boss = 2, Event = 3, Max = 4, Count = 4
}

public enum BoxType
{
    Bronze = 0, Silver = 1, Gold = 2, Max = 3, Count = 3
}

public enum EventType
{
    None = 0, Hp = 1, Gold = 2, Max = 3, Count = 2
}
