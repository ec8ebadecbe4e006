using Host;

/// <summary>Keeps the marks that outlive a run of the program.</summary>
[Pending("flags that last")]
public class NotifyEventSystem : QelSingleton<NotifyEventSystem>;
