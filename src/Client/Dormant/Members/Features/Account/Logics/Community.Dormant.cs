/*
 * Answers false for IsKor and does nothing on the other calls.
 */
namespace Qel.Logics;

public partial class Community
{
    public bool IsKor => false;
    public void OnCommunityButton() { }
    public void OnScreenShot() { }
    public void SetCountryCode() { }
}
