/*
 * Two flag types that carry plain numbers for an item or a dungeon.
 */
namespace Qel.Flags;

public class ClearBestRank : TFlag<ClearBestRank>
{
    public int itemIndex;
    public int itemAmount;
}

public class SelectDungeon : TFlag<SelectDungeon>
{
    public int selectedDungeonIndex;
}
