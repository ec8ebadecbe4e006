using Host;

/// <summary>Some effect templates carry it; it does nothing.</summary>
public class GlintPlayLoop : Component;
