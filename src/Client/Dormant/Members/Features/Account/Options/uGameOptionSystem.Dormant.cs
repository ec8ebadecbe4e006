/*
 * Forwards the community button to Community; the policy and net ID handlers do nothing.
 */
using Qel.Logics;

public partial class uGameOptionSystem
{
    public void OnCommunity() => Community.instance.OnCommunityButton();
    public void OnPolicy() { }
    public void CopyNetID() { }
}
