public partial class uDisassemble_Result_Material : ISample
{
    object ISample.Parameter() => new Param(0, 24, 3);
}
