/*
 * Declares what PushNoti asks of a device: ordering, cancelling, clearing the badge and fetching
 * policies.
 */
using System.Collections;

/// <summary>One way to have the device show notices.</summary>
public abstract partial class IPushNotiAdapter
{
    public abstract void Init();
    public abstract void CleanUp();
    public abstract void LocalPush_CancleAll();
    public abstract void LocalPush_Cancel(eLocalPushID id);
    public abstract void LocalPush_AfterTime(eLocalPushID id, int days, int hours, int minutes, int seconds);
    /// <summary>
    /// Empty by default, so an adapter without a badge need not override it.
    /// </summary>
    public virtual void ClearBadge() { }
    public abstract IEnumerator CoGetRemotePushPolicies();
}
