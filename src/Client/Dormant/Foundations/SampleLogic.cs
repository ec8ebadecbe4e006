namespace Qel.Logics;

/// <summary>The least that a logic is made of. It is never created.</summary>
public class SampleLogic : BaseLogic<SampleLogic>;
