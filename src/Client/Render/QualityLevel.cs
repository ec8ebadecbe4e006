/*
 * Levels rise in order, because ApplyQuality and FXAgent compare them with < and >.
 */
namespace Rendering;

public enum QualityLevel { Low, Middle, High }
