/*
 * Neither method reads or stores a setting; each only calls Pending.Note().
 */
using Host;

[Pending("when repeated battles stop")]
public class uContinuousBattleSetting : Component
{
    [Pending("when repeated battles stop")]
    public void Init() => Pending.Note();

    [Pending("when repeated battles stop")]
    public void SaveCondition() => Pending.Note();
}
