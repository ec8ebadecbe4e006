/*
 * Starts a routine by handing it to StartTask and returns the task, which may be null.
 */
using System.Collections;
using Host;

public partial class QelScenelet
{
    public StepTask? StartCoroutineQel(IEnumerator routine) => StartTask(routine);
}
