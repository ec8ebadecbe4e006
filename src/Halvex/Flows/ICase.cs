namespace Halvex;

/// <summary>What a flow holds and takes through its life.</summary>
public interface ICase
{
    void Setup(Flow holder);

    void Teardown(Flow holder);

    void Start();

    void Stop();
}
