using Host;

/// <summary>Times at which a unit's animation does something.</summary>
[Pending("animation time events")]
public class QelAniTimeEventManager : QelSingleton<QelAniTimeEventManager>;
