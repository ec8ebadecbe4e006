/*
 * Names the inventory screen's modes by fixed numbers; 2 is not taken.
 */
using Host;

[Pending("the inventory screen")]
public class uInventory : UIBase
{
    public enum eMode { NormalMode = 0, SellMode = 1, EquipHeroSelect = 3 }
}
