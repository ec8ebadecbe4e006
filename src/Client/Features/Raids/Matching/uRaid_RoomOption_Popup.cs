using Host;
using Qel.Logics;
using static Kit;

/// <summary>Whether the room that the player opens is for him alone.</summary>
[Template("uis/kor/lobby/raid_roomoption_popup")]
public class uRaid_RoomOption_Popup : QelScenelet, ILook
{
    [Ui] private Toggle toggleSoloPlay_;

    Box ILook.Look() =>
        Column(Row(Tick(out toggleSoloPlay_, "solo").OnChange(OnToggleSoloPlay)).Center(), Paragraph("about").Tint(Theme.Muted).Center())
            .Width(560)
            .Height(108);

    public void Init() => toggleSoloPlay_.IsOn = Raid.instance.IsCreateRoomSoloPlay;

    public void OnToggleSoloPlay(bool isOn) => Raid.instance.IsCreateRoomSoloPlay = isOn;
}
