using Host;
using Qel.Flags.Logic;

namespace Qel.Logics;

[Pending("the hero collection")]
public class Hero : BaseLogic<Hero>
{
    [Pending("the hero collection")]
    public static void RequestCatalogHero()
    {
        Pending.Note();
        ReceiveLogicData.SetReceived(eDataType.CatalogHero);
    }
}
