public partial class uUserInfo
{
    public void OnChangeTyping() { }
    public void SetGuildSimple() { }
    public void SetGuildDetail() { }
    /// <summary>
    /// Only shows the NotYet note; no leader party changes here.
    /// </summary>
    public void OnChangeLeaderParty() => Dialog.Note(TownWays.NotYet);
}
