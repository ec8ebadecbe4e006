/*
 * Defines the parameter that names the event of a summon window.
 */
using Host;
using Qel.Shared;

[Pending("the summon event")]
public class uEventPopup_SealSummon : UIBase
{
    public class Param
    {
        public EventData eventData_;
    }
}
