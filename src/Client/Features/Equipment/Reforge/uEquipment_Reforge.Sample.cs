public partial class uEquipment_Reforge : ISample
{
    object ISample.Parameter()
    {
        // OnOpenUI reads its ids only from a ReforgeInfo, so the sample is wrapped in one.
        var info = new ReforgeInfo();
        info.SetInfo(0, EquipSamples.Piece(4));
        return info;
    }

    void ISample.Fill() => SetMaterial(EquipSamples.Twin);
}
