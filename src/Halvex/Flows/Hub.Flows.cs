namespace Halvex;

public sealed partial class Hub
{
    /// <summary>Keeps the default hub running for the length of a scope, or until nobody holds the guard any more.</summary>
    public sealed class Flows : IDisposable
    {
        readonly Hub hub = Instance;
        bool disposed;

        ~Flows() => Shutdown();

        public Flows Startup()
        {
            hub.Start();
            return this;
        }

        public void Shutdown() => hub.Stop();

        public void Dispose()
        {
            if (disposed) return;
            disposed = true;
            GC.SuppressFinalize(this);
            Shutdown();
        }
    }
}
