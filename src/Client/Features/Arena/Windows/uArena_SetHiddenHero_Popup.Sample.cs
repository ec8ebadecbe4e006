public partial class uArena_SetHiddenHero_Popup : ISample
{
    object? ISample.Parameter()
    {
        SampleArena.Enter();
        return new Param(false, default);
    }
}
