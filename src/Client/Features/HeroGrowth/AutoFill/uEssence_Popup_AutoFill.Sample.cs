using Qel.Shared;

public partial class uEssence_Popup_AutoFill : ISample
{
    void ISample.Fill() => Init([new(Essences(3).First(), 2), new(Essences(2).First(), 2)], Essences(3).First().Index, 2, 3000);
}
