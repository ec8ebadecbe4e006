namespace Qel.Logics;

/// <summary>What the server answers about wearing, growing and crafting.</summary>
public partial class Item
{
    /// <summary>A gear that is put on or taken off.</summary>
    public class RequestEquipInfo
    {
        public long heroId_;
        public Objects.EquipItem? equip_;
        public bool sendEvent_;
        public Action? callback_;
    }
}
