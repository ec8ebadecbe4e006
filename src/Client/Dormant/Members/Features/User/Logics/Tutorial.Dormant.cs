namespace Qel.Logics;

public partial class Tutorial
{
    /// <summary>The mandatory tutorials end with it.</summary>
    public const int TutorialLastDungeonIndex = 10102;
}
