/*
 * Carries an event's type, value and closing callback in a pooled Param.
 */
using Host;
using Qel.Shared;

[Pending("events of the maze")]
public class uMazeEventPopup : UIBase
{
    public class Param : QelDataPool<Param>
    {
        public EventType eventType;
        public int eventValue;
        public Action? closeCallBack;

        protected override void OnReset()
        {
            eventType = default;
            eventValue = 0;
            // Otherwise the pooled object would keep its last caller alive.
            closeCallBack = null;
        }
    }
}
