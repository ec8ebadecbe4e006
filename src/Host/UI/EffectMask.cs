namespace Host;

/// <summary>While it is on, effects below it are drawn only inside its element. Images and texts may reach out.</summary>
public class EffectMask : Component;
