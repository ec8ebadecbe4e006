public partial class uEquipment_Transcend : ISample
{
    object ISample.Parameter() => new Param { serial = EquipSamples.Piece(12, 1) };
    void ISample.Fill() => SetMaterial(EquipSamples.Twin);
}
