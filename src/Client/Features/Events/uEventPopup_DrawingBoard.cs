/*
 * Defines what a drawing board request carries; its callback may be null.
 */
using Host;

[Pending("the drawing board")]
public class uEventPopup_DrawingBoard : UIBase
{
    public class RequestInfo
    {
        public short eventType;
        public byte step;
        public List<int> completeSlotList = [];
        public Action? callback;
    }
}
