using System.Collections;

/// <summary>A part that comes back by itself after a lost connection.</summary>
public interface IRedirect
{
    eRedirect RedirectType { get; }

    /// <summary>The part is connected.</summary>
    bool Redirected { get; }

    /// <summary>The part shall come back by itself.</summary>
    bool RedirectPlay { get; set; }

    void OnRedirectPlay();
    IEnumerator OnRedirectConnect();
    void OnRedirectDisconnect();
}
