/*
 * Opens the lock notice on six sample heroes and then takes one of them out.
 */
using Qel.Logics;

public partial class uPopupLockNotice : ISample
{
    private const long Removed = 2;

    object? ISample.Parameter()
    {
        var materials = Qel.Logics.Hero.instance.MaterialRegistList;
        materials.Clear();
        materials.AddRange([1, 2, 3, 4, 5, 6]);
        return new LockNoticeInfo();
    }

    /// <summary>One of them was taken out.</summary>
    void ISample.Fill()
    {
        // The list changes before the notice goes out, because the popup counts again on hearing
        // it.
        Qel.Logics.Hero.instance.MaterialRegistList.Remove(Removed);
        QelNotify.Lobby.HeroInfoNotify.OnUnregistMaterialHeroSlot(Removed);
    }
}
