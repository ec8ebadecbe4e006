namespace Halvex;

/// <summary>Holds a lock for reading until it is disposed.</summary>
public readonly struct ReadLock : IDisposable
{
    readonly ReaderWriterLockSlim rwlock;

    public ReadLock(ReaderWriterLockSlim rwlock)
    {
        this.rwlock = rwlock;
        rwlock.EnterReadLock();
    }

    public void Dispose() => rwlock.ExitReadLock();
}

/// <summary>Holds a lock for reading until it is disposed; its thread may take it for writing meanwhile.</summary>
public readonly struct UpgradeableReadLock : IDisposable
{
    readonly ReaderWriterLockSlim rwlock;

    public UpgradeableReadLock(ReaderWriterLockSlim rwlock)
    {
        this.rwlock = rwlock;
        rwlock.EnterUpgradeableReadLock();
    }

    public void Dispose() => rwlock.ExitUpgradeableReadLock();
}

/// <summary>Holds a lock for writing until it is disposed.</summary>
public readonly struct WriteLock : IDisposable
{
    readonly ReaderWriterLockSlim rwlock;

    public WriteLock(ReaderWriterLockSlim rwlock)
    {
        this.rwlock = rwlock;
        rwlock.EnterWriteLock();
    }

    public void Dispose() => rwlock.ExitWriteLock();
}
