using Qel.Logics;

public partial class uPopupLockNotice : ISample
{
    object? ISample.Parameter()
    {
        var materials = Qel.Logics.Hero.instance.MaterialRegistList;
        materials.Clear();
        materials.AddRange([1, 2, 3, 4, 5, 6, 7, 8]);
        return new LockNoticeInfo();
    }
}
