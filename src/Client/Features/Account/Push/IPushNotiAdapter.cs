using System.Collections;
using static eLocalPushID;

/// <summary>One way to have the device show notices.</summary>
public abstract class IPushNotiAdapter
{
    private const int EnergyText = 2101, SummonText = 2102, QuestText = 2103;

    /// <summary>The System text of each notice; one without a text is never shown.</summary>
    protected static readonly Dictionary<eLocalPushID, int> localPushStringIndex = new()
    {
        [AfterTime_Test] = 0,
        [Full_AdventureWing] = EnergyText,
        [End_Quest_Slot1] = QuestText, [End_Quest_Slot2] = QuestText, [End_Quest_Slot3] = QuestText, [End_Quest_Slot4] = QuestText,
        [Free_Gacha1] = SummonText, [Free_Gacha2] = SummonText, [Free_Gacha3] = SummonText,
        [AfterTime_Test2] = SummonText, [AfterTime_Test3] = EnergyText,
    };

    public abstract void Init();
    public abstract void CleanUp();
    public abstract void LocalPush_CancleAll();
    public abstract void LocalPush_Cancel(eLocalPushID id);
    public abstract void LocalPush_SaveInfo(eLocalPushID id, DateTime due);
    public abstract void LocalPush_AfterTime(eLocalPushID id, int days, int hours, int minutes, int seconds);
    public virtual void ClearBadge() { }
    public abstract IEnumerator CoGetRemotePushPolicies();
}
