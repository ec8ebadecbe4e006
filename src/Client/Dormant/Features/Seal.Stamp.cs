/*
 * Lets the seal logic open the stamp window through UIManager.
 */
namespace Qel.Logics;

public partial class Seal
{
    public void ShowStampUI() => UIManager.OpenUI(eUIType.lobby_Stamp);
}
