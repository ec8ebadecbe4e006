/*
 * Assigns a text index to each listed local push and obliges concrete adapters to save when a push
 * is due.
 */
using static eLocalPushID;

public partial class IPushNotiAdapter
{
    /// <summary>
    /// Named once because several pushes share a text: the four quest slots all use QuestText, so
    /// changing it changes all four.
    /// </summary>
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

    public abstract void LocalPush_SaveInfo(eLocalPushID id, DateTime due);
}
