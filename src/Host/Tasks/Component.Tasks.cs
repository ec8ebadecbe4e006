using System.Collections;

namespace Host;

public abstract partial class Component
{
    /// <summary>
    /// Runs a routine step by step; its first step runs inside this call. It ends with the
    /// component, and when the object is switched off, but not when the component is disabled.
    /// </summary>
    public StepTask? StartTask(IEnumerator routine)
    {
        if (Destroyed || !SceneObject.ActiveInHierarchy)
        {
            Log.Error($"A task can't start on '{Name}': the object is not active.");
            return null;
        }
        return StepTasks.Start(new StepTask(this, routine));
    }

    public void StopTask(StepTask? task) => task?.Stop();

    public void StopAllTasks() => StepTasks.StopAllOf(this);
}
