public partial class uHeroInfos_Evolve_Material_Slot
{
    /// <summary>
    /// The label shows the held count only: 3 held of 5 reads x3.
    /// </summary>
    public void SetCount2(int held, int needed, bool autoFill) => SetCount2($"x{held}", held, needed, autoFill);
}
