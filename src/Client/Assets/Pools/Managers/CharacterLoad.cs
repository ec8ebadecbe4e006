/*
 * Loads a character's template and then its animator controller by way of pooled handles, waiting
 * frame by frame in Run, after which Make can copy the template if one was found.
 */
using System.Collections;
using BundleSystem;
using Host;

/// <summary>Loads what a character needs in battle: its template, and how it moves.</summary>
public sealed class CharacterLoad(string modelName)
{
    private const string Characters = "Character";

    public SceneObject? Template { get; private set; }
    public AnimatorController? Controller { get; private set; }

    public IEnumerator Run()
    {
        var handle = Begin(ResourcesManager.GetCharacterResourcePath(modelName));
        while (!handle.isDone) yield return null;
        // Without a template both properties stay null and no controller is looked for.
        if (Take(handle) is not SceneObject template) yield break;
        handle = Begin(ResourcesManager.GetAnimatorControllerPath(modelName, false));
        while (!handle.isDone) yield return null;
        (Template, Controller) = (template, Take(handle) as AnimatorController);
    }

    /// <summary>A copy of the template below an object.</summary>
    public SceneObject Make(SceneObject parent)
    {
        var model = Template!.Copy();
        model.SetActive(true);
        parent.AddChildObject(model);
        // The controller may be null here, since Run accepts a template without one.
        if (model.GetComponentInChildren<ModelData>(includeInactive: true) is { animator: { } body }) body.Controller = Controller;
        return model;
    }

    private static QelAsync Begin(string path)
    {
        var handle = QelAsync.Pop();
        QelResources.At(Characters).LoadAssetAsync(path, handle);
        return handle;
    }

    private static object? Take(QelAsync handle)
    {
        // Read before PushSelf, which gives the handle back for a later Pop to hand out.
        object? loaded = (handle.obj as Asset)?.obj;
        handle.PushSelf();
        return loaded;
    }
}
