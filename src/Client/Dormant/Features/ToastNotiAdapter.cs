/*
 * Overrides the push calls with empty bodies, so no local notice is saved, scheduled or cancelled,
 * and the coroutine for the remote policies ends at once without yielding anything.
 */
using System.Collections;
using static eLocalPushID;

/// <summary>Shows nothing.</summary>
public class ToastNotiAdapter : IPushNotiAdapter
{
    public override void Init() { }
    public override void CleanUp() { }
    public override void LocalPush_CancleAll() { }
    public override void LocalPush_Cancel(eLocalPushID id) { }
    public override void LocalPush_SaveInfo(eLocalPushID id, DateTime due) { }
    public override void LocalPush_AfterTime(eLocalPushID id, int days, int hours, int minutes, int seconds) { }
    public override IEnumerator CoGetRemotePushPolicies() { yield break; }
}
