/*
 * Restores the local pushes in useIDs from their saved state and orders test pushes.
 */
using static eLocalPushID;

namespace Qel.Logics;

public partial class PushNoti
{
    private readonly eLocalPushID[] useIDs = [Full_AdventureWing, .. quests, .. summons];
    public void SetAllLocalPushFromSave() => Array.ForEach(useIDs, SetLocalPushFromSave);

    public void TestPushNoti(TimeSpan after)
    {
        SaveLocalPushInfo(AfterTime_Test, DateTime.Now + after);
        Order(AfterTime_Test, after);
        Order(AfterTime_Test2, after + TimeSpan.FromSeconds(20));
        Order(AfterTime_Test3, after + TimeSpan.FromSeconds(50));
        // The second test is cancelled right after being ordered, which leaves the first and the
        // third, 50 seconds apart.
        CancelLocalPush(AfterTime_Test2);
    }
}
