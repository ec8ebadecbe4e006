using Qel.Logics;

public partial class uGameOption_System
{
    // None of these does anything in this edition.
    public void OnCommunity() => Community.instance.OnCommunityButton();

    public void OnPolicy() { }
    public void CopyNetID() { }
}
