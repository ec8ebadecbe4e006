namespace Qel.View.Action;

public partial class CostumeShop
{
    public class CostumeShopProperty;
}
