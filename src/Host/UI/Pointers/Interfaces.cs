namespace Host;

// What a component implements to be told about pointers. The nearest element at or above the touched
// one that has an enabled component of the kind gets the call.

public interface IPointerDown { void OnPointerDown(PointerEvent e); }

/// <summary>Comes to the element that took the press, wherever the pointer is by now.</summary>
public interface IPointerUp { void OnPointerUp(PointerEvent e); }

/// <summary>Comes to every element that the pointer is now inside of, not only the nearest.</summary>
public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }
public interface IPointerExit { void OnPointerExit(PointerEvent e); }

public interface IPointerClick { void OnPointerClick(PointerEvent e); }

/// <summary>The pointer is down where a drag may begin.</summary>
public interface IPotentialDrag { void OnPotentialDrag(PointerEvent e); }
public interface IBeginDrag { void OnBeginDrag(PointerEvent e); }
public interface IDrag { void OnDrag(PointerEvent e); }
public interface IEndDrag { void OnEndDrag(PointerEvent e); }

/// <summary>Something else was dragged here and let go.</summary>
public interface IDrop { void OnDrop(PointerEvent e); }

public interface IScroll { void OnScroll(PointerEvent e); }

public interface ITwoFingers { void OnTwoFingers(TwoFingers e); }

/// <summary>The element has the keyboard, or lost it.</summary>
public interface ISelected
{
    void OnSelect();
    void OnDeselect();
    /// <summary>Each frame while the element has the keyboard, before anybody else reads it.</summary>
    void OnKeys();
}
