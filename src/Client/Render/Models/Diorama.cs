using System.Numerics;
using Host;

/// <summary>A place with people in it, for a picture. Only one is active at a time, and a camera of its own looks at it.</summary>
public sealed class Diorama : Component
{
    /// <summary>The layer that only the cameras of dioramas see.</summary>
    private const int OwnLayer = 31;

    private readonly List<ModelRenderer> people = [];
    private ModelRenderer next = null!, place = null!;

    public Camera Eye { get; private set; } = null!;

    public static Diorama Make(string name)
    {
        var root = new SceneObject(name);
        root.Persist();
        root.SetActive(false);
        var diorama = root.AddComponent<Diorama>();
        // Of two places a camera shows the later one.
        diorama.next = Body(root, "next");
        diorama.place = Body(root, "place");
        diorama.Eye = new SceneObject("eye", root).AddComponent<Camera>();
        (diorama.Eye.Mask, diorama.Eye.Target, diorama.Eye.Rests) = (1 << OwnLayer, name, true);
        return diorama;
    }

    public void Set(Tableau tableau)
    {
        place.Model = "place/" + tableau.place;
        next.SceneObject.SetActive(tableau.next.Length > 0);
        next.Model = "place/" + tableau.next;
        while (people.Count < tableau.people.Count)
        {
            var body = Body(SceneObject, "person");
            body.SceneObject.AddComponent<Animator>().Unscaled = true;
            people.Add(body);
        }
        for (int i = 0; i < people.Count; i++)
        {
            people[i].SceneObject.SetActive(i < tableau.people.Count);
            if (i < tableau.people.Count) Place(people[i], tableau.people[i]);
        }
        (Eye.Transform.Position, Eye.FieldOfView) = (tableau.from, tableau.angle);
        Eye.Transform.LookAt(tableau.to);
    }

    private static void Place(ModelRenderer body, Tableau.Person person)
    {
        body.Model = "unit/" + IconAtlases.ModelOf(person.unit);
        (body.Transform.LocalPosition, body.Transform.LocalAngles) = (person.at, new(0, person.turn, 0));
        body.Transform.LocalScale = new(person.size);
        body.ClearNumber("flash");
        if (person.lit > 0) Rendering.Bystander.Light(body, person.lamp - person.at - Vector3.UnitY, person.lit);
        body.GetComponent<Animator>()!.Play(person.clip);
    }

    private static ModelRenderer Body(SceneObject below, string name) =>
        new SceneObject(name, below) { Layer = OwnLayer }.AddComponent<ModelRenderer>();
}

/// <summary>What a <see cref="Diorama"/> shows, and from where.</summary>
public sealed class Tableau
{
    public string place = "";

    /// <summary>The place that is seen after this one: it is built meanwhile.</summary>
    public string next = "";
    public Vector3 from, to;
    public float angle = 36;
    public List<Person> people = [];

    public sealed class Person
    {
        /// <summary>The number of a skin or the name of a model.</summary>
        public string unit = "";
        public string clip = "idle";
        public Vector3 at;

        /// <summary>A lamp, and how much of its light falls on him.</summary>
        public Vector3 lamp;
        public float lit;

        /// <summary>Degrees; at 180 somebody looks at the camera.</summary>
        public float turn = 180, size = 1;
    }
}
