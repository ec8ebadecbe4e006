using Host;

/// <summary>Asks for an account id.</summary>
[Pending("the window for the account id")]
public class uInputIDPopup : UIBase
{
    public bool completeAuth { get; set; }
}
