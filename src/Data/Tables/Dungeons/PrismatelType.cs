namespace Qel.Shared;

public enum PrismatelType
{
    None = 0, Anomaly = 1, Binary = 2, BlackHole = 3, Computer = 4, Distortion = 5, FogSmoke = 6, Ghost = 7, Inverse = 8, Matrix = 9,
    Mirror = 10, Myst = 11, ScanScene = 12, Shield = 13, Snow = 14, Max = 15, Count = 14
}
