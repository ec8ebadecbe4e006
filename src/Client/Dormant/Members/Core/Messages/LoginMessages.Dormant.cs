/*
 * Sends patch progress through SendOne with the last argument fixed at 3.
 */
namespace QelNotify.Login;

public partial class Patch_Progress
{
    public void SendType3(eProcess proc, float prog) => SendOne(proc, prog, 3);
}
