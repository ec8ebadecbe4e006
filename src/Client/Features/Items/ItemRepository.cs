namespace Qel.Repositories;

/// <summary>The bag: stacks by their code, and the equipment that nobody wears by its serial.</summary>
public class Item : IRepository
{
    private readonly SortedList<int, Shared.Item> items_ = [];
    private readonly SortedList<long, Objects.EquipItem> equipItems_ = [];

    public SortedList<int, Shared.Item> Items => items_;

    public SortedList<long, Objects.EquipItem> EquipItems => equipItems_;
}
