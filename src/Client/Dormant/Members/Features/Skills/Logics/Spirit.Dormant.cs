/*
 * Manages the spirits picked as material, and requests and applies spirit level-ups.
 * MaterialRegistList uses 0 for an empty place and is refilled to at least materialBasicCount_
 * entries after clearing or deleting. A level-up request only checks the holdings; the response
 * takes the cost, raises the level and broadcasts the result.
 */
using Qel.Shared;
using QelNotify;

namespace Qel.Logics;

public partial class Spirit
{
    /// <summary>
    /// Empty places hold 0, so asking for id 0 tells whether one is left.
    /// </summary>
    public bool IsExistMaterialSpiritList(long spiritId) => MaterialRegistList.Contains(spiritId);

    public void ClearMaterialSpiritList()
    {
        MaterialRegistList.Clear();
        AddEmptySlots();
    }

    /// <summary>
    /// Fills the first empty place, so [5, 0, 0] plus 7 becomes [5, 7, 0]. A full list grows
    /// instead, and an id already present isn't checked for.
    /// </summary>
    public void AddMaterialSpiritList(long spiritId)
    {
        int free = MaterialRegistList.IndexOf(0);
        if (free < 0) MaterialRegistList.Add(spiritId);
        else MaterialRegistList[free] = spiritId;
    }

    public bool DeleteMaterialSpiritList(long spiritId)
    {
        if (!MaterialRegistList.Remove(spiritId)) return false;
        // Removal moves later ids forward, so the padding goes at the end: with a basic count of
        // 3, deleting 5 from [5, 7, 0] gives [7, 0, 0].
        AddEmptySlots();
        return true;
    }

    private void AddEmptySlots()
    {
        while (MaterialRegistList.Count < materialBasicCount_) MaterialRegistList.Add(0);
    }

    public void RequestSpiritLevelUp(long spiritId, int itemIndex, int itemCount)
    {
        // An item that isn't held gives null here, and the comparison is then false, so no request
        // starts.
        if (Spirits.ContainsKey(spiritId) && Item.instance.GetItem(itemIndex)?.Count >= itemCount)
            ClientCoroutine.Start(ProtocolLobby.RequestSpiritLevelUp, spiritId, itemIndex, itemCount);
    }

    /// <summary>A spirit's skills follow from its level, so the answer has nothing to change.</summary>
    public void ResponseSpiritSkillUp(SpiritSkillUpResp resp) { }

    public List<Objects.Spirit> GetSpirits(int unit) => SortedSpirits.FindAll(spirit => spirit.SpiritUnit == unit);
    public int GetOpenSpiritToUnitTable() => UnitTable.table_.Values.Count(static unit => unit.eType == UnitType.Spirit);

    /// <summary>The card of a spirit's unit.</summary>
    public ItemTable? GetItemTable(int unit) =>
        ItemTable.table_.Values.FirstOrDefault(row => row.eSubType == ItemSubType.SpiritCard && row.TypeValue == unit);

    /// <summary>
    /// Gives null when either the spirit or the card of its unit can't be found.
    /// </summary>
    public Shared.Item? GetGainSpiritCardItem(long spiritId) =>
        GetSpirit(spiritId) is { } spirit && GetItemTable(spirit.SpiritUnit) is { } card ? new() { Id = card.Index, Count = 1 } : null;

    /// <summary>
    /// Rows are reached by evolve and then by level; those with an Index below 1 are left out.
    /// </summary>
    private static readonly TableIndex<SpiritLevelTable, Dictionary<int, Dictionary<int, SpiritLevelTable>>> spiritLevelTables_ =
        SpiritLevelTable.table_.Index(static rows =>
            rows.Where(static row => row.Index >= 1).Steps(static row => (int)row.Evolve, static row => row.Level)
        );

    public Dictionary<int, Dictionary<int, SpiritLevelTable>> SpiritLevelTables => spiritLevelTables_.Value;

    public SpiritLevelTable? GetSpiritLevelTable(int evolve, int level) => SpiritLevelTables.At(evolve, level);

    public void ResponseSpiritLevelUp(SpiritLevelResp resp)
    {
        if (GetSpirit(resp.SpiritId) is not { } spirit) return;
        // The cost stands in the row of the level reached: going from 4 to 5 pays the row of level
        // 5. Without a row nothing is charged, but the level still changes.
        if (GetSpiritLevelTable(spirit.Evolve, resp.Level) is { } price)
        {
            Item.instance.ProcessCostTable(resp.ItemId, price);
            User.instance.ChangeResource(eResrouceType.Gold, -price.Gold, true);
        }
        spirit.OnLevelUp((short)resp.Level);
        // The event object is shared and must carry the id before it is broadcast.
        SpiritLevelUpResult.TempInstance.spiritId = spirit.SpiritId;
        SpiritLevelUpResult.TempInstance.BroadCast();
    }
}
