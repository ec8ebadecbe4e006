namespace Halvex;

public sealed partial class Hub
{
    /// <summary>Keeps the default hub running for the length of a scope.</summary>
    public sealed class Flows : IDisposable
    {
        bool disposed;

        public Flows Startup()
        {
            Hub.Startup();
            return this;
        }

        public void Shutdown() => Hub.Shutdown();

        public void Dispose()
        {
            if (disposed) return;
            disposed = true;
            Shutdown();
        }
    }
}
