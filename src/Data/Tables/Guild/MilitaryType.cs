namespace Qel.Shared;

public enum MilitaryType
{
    None = 0, King = 1, Knight = 2, Leader = 3, Soldier = 4, Max = 5, Count = 4
}
