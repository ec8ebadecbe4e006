public partial class DrawingManager
{
    /// <summary>From one step to the next; -1 where none leads to it.</summary>
    public int GetNeedMileage(int step) => step > 0 && step < mileage_.Count ? mileage_[step] - mileage_[step - 1] : -1;

    public static int GetNeedCost(int treasureIndex) => TreasureTable.GetData(treasureIndex).NeedCost;
}
