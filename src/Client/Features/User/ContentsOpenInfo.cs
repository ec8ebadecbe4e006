/// <summary>Tells the popup which content has opened, and what to do when the player has seen it.</summary>
public class ContentsOpenInfo
{
    public TownContentsTable? townContentsTable { get; private set; }
    public Action? callback { get; private set; }

    public void SetInfo(TownContentsTable? table, Action? callback) => (townContentsTable, this.callback) = (table, callback);
}
