using Host;

[Pending("the exchange of three summer materials, to which no way leads")]
public class uEventPopup_SummerEvent : UIBase;

[Pending("the icon of a summon's reward, which no window shows")]
public class uDrawing_RewardSlot : Component;
