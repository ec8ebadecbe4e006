/*
 * Adds nothing to EffectClipping but a type of its own.
 */
namespace Rendering;

public sealed class EffectClipping_Local : EffectClipping;
