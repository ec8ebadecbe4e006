using Host;

namespace Rendering;

/// <summary>The effects below it stay inside its element, wherever that has moved: there is nothing to refresh.</summary>
public class EffectClipping : EffectMask;
