namespace FSMachine;

internal static class Slots
{
    /// <summary>Takes the first empty slot; the list grows only when there is none.</summary>
    public static void FillSlot<T>(this List<T?> slots, T item) where T : class
    {
        int empty = slots.IndexOf(null);
        if (empty < 0) slots.Add(item);
        else slots[empty] = item;
    }
}
