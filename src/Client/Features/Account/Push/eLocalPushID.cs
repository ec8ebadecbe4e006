/// <summary>The notices that the device shows while the game is closed.</summary>
public enum eLocalPushID
{
    AtTime = 1000,
    AtTime_Test,
    AfterTime = 2000,
    AfterTime_Test,
    Full_AdventureWing,
    End_Quest_Slot1, End_Quest_Slot2, End_Quest_Slot3, End_Quest_Slot4,
    Free_Gacha1, Free_Gacha2, Free_Gacha3,
    AfterTime_Test2,
    AfterTime_Test3,
}
