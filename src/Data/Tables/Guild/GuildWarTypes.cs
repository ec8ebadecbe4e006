namespace Qel.Shared;

public enum CastleType
{
    None = 0, Acropolis = 1, InCastle = 2, OutCastle1 = 3, OutCastle2 = 4, OutCastle3 = 5, Max = 6, Count = 5
}

public enum MilitaryDeploymentType
{
    None = 0, Select = 1, Rank = 2, Max = 3, Count = 2
}

public enum InsigniaType
{
    None = 0, KingInsignia = 1, KnightInsignia = 2, LeaderInsignia = 3, SoldierInsignia = 4, Max = 5, Count = 4
}
