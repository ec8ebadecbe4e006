/*
 * Forwards town actions to shared helpers. The two summon handlers differ only in the event number
 * they pass on, and changing to the login view broadcasts a restart.
 */
using Qel.Helpers;
using Qel.Shared;
using QelNotify;

public partial class uTownManager
{
    public void ChangeViewLogin() => Restart.Broad();
    public void OnAccumHeroSummonEvent() => ContentHelper.OnAccumSummonEvent(EventData.HeroSummonNum);
    public void OnAccumEquipSummonEvent() => ContentHelper.OnAccumSummonEvent(EventData.EquipSummonNum);
    public void OnPackagePopup() => ContentHelper.OnPackagePopup();
}
