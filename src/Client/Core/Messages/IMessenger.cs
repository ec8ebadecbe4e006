namespace QelMessenger;

/// <summary>What a handler receives. It tests for the class it expects and keeps no reference to it.</summary>
public interface IMessenger
{
    bool BroadCast();
    bool Query();
    bool Send(int guid);
}

public delegate void MessengerCallBack(IMessenger message);
