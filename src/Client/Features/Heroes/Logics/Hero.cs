using Host;
using Qel.Flags.Logic;

namespace Qel.Logics;

[Pending("the hero collection")]
public class Hero : BaseLogic<Hero>
{
    [Pending("the hero collection")]
    public void AddHero(Shared.Hero hero, bool autoLock) => Pending.Note();

    [Pending("the hero collection")]
    public Objects.Hero? GetHero(long id)
    {
        Pending.Note();
        return null;
    }

    [Pending("the hero collection")]
    public static void RequestCatalogHero()
    {
        Pending.Note();
        ReceiveLogicData.SetReceived(eDataType.CatalogHero);
    }
}
