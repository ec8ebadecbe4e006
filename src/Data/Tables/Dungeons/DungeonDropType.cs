/*
 * Names what bounds a drop row: nothing, rank or score.
 */
namespace Qel.Shared;

public enum DungeonDropType
{
    None = -1, Rank = 1, Score = 2
}
