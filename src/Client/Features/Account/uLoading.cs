using Host;
using QelMessenger;

/// <summary>The screen over a scene change.</summary>
[Pending("the loading screen")]
public class uLoading : UIBase;
