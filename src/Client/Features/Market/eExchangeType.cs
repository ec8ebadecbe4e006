/// <summary>
/// Tells heroes, equipment and generic items apart for the market windows.
/// </summary>
public enum eExchangeType
{
    All,
    Hero,
    EquipItem,
    GenericItem,
}
