using Host;
using Qel.Shared;

[Pending("packages on sale")]
public class uCashShop_Package : UIBase
{
    public class Param : QelDataPool<Param>
    {
        public int menu; // one bit for each ExhibitionValue
        public int showIndex;
        public PackageItemType packageItemType;
        public bool findShowIndex;

        protected override void OnReset()
        {
            menu = showIndex = 0;
            packageItemType = default;
            findShowIndex = false;
        }
    }
}
