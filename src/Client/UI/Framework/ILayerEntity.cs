/// <summary>Whatever takes its sorting order from a layer.</summary>
public interface ILayerEntity
{
    eUILayer Layer { get; }
    int SortingOrder { get; set; }
}
