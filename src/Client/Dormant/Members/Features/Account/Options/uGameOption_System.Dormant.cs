using Qel.Logics;

public partial class uGameOption_System
{
    // This edition has neither of them.
    public void OnCommunity() => Community.instance.OnCommunityButton();

    public void OnPolicy() { }
    public void CopyNetID() { }
}
