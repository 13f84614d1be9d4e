namespace Pavik.Engine;

/// <summary>Makes the objects of one template or scene from its plan: first all of them, then their fields, so that references find their targets.</summary>
internal sealed class TemplateMaker(AssetLoadContext data)
{
    // Objects by their Outlet or Id. An object that lists its own outlets (a cell) may use the same names as others, so the key contains the cell.
    private readonly Dictionary<(SceneObject? Cell, string Name), SceneObject> objectsByOutletOrId = [];
    private readonly HashSet<SceneObject> addedObjects = [];
    private readonly List<(Component Component, ComponentPlan Plan)> unfilledComponents = [];

    public SceneObject CreateTemplate(ObjectPlan plan)
    {
        var root = CreateObject(plan, parent: null, lister: null);
        FillFields();
        return root;
    }

    /// <summary>The top objects of a scene, still outside it; they may refer to each other.</summary>
    public List<SceneObject> CreateSceneRoots(IEnumerable<ObjectPlan> plans)
    {
        var roots = plans.Select(plan => CreateObject(plan, parent: null, lister: null)).ToList();
        FillFields();
        return roots;
    }

    public bool TryCreateValue(object? planned, SceneObject? at, out object? value)
    {
        value = planned;
        return planned is not PlannedValue unmade || unmade.TryCreate(this, at, out value);
    }

    public object? LoadAssetOrPlaceholder(AssetReference reference)
    {
        var asset = data.LoadReference(reference);
        if (asset is null && data.MarkMissingAndCheckIfNew(reference))
            Report(reference.Line, $"there is no {reference.Type.Name} '{reference.Path}'");
        return asset ?? CreatePlaceholderPicture(reference.Type);
    }

    public void Inspect(object made, int line) => data.InspectObject?.Invoke(made, line);

    /// <summary>Follows a path such as "Panel/Icon", "../Bar" or "#Outlet/Icon", and ":Class" after it, to what a field of that type can hold.</summary>
    public object? FindReferenceTarget(SceneObject? at, string path, Type type, int line)
    {
        if (at is null)
        {
            Report(line, $"'{path}' is the path of an object, but only templates have objects");
            return null;
        }

        var parts = path.Split(':');
        var target = FollowPath(at, parts[0]);
        if (parts.Length > 1)
        {
            if (TemplateClasses.Find(parts[1], type) is not { } wanted)
            {
                Report(line, $"there is no component '{parts[1]}' for '{path}'");
                return null;
            }

            type = wanted;
        }

        object? found = type == typeof(SceneObject) ? target : target?.GetComponent(type);
        if (found is null)
            Report(line, target is null ? $"'{at.Name}' finds no object at '{path}'" : $"'{target.Name}' has no {type.Name} for '{path}'");
        return found;
    }

    // A transparent picture in place of a missing one; without any picture, a white box would be drawn.
    private static object? CreatePlaceholderPicture(Type type)
    {
        var isSprite = type == typeof(Sprite);
        if (!isSprite && type != typeof(Texture))
            return null;
        var clear = new Texture("", 1, 1);
        return isSprite ? new Sprite(clear, Vector2.Zero) : clear;
    }

    private static bool TryApplyPlacement(SceneObject made, ObjectPlan plan)
    {
        var place = made.Transform;
        place.LocalPosition = plan.Position ?? place.LocalPosition;
        place.LocalRotation = plan.Rotation ?? place.LocalRotation;
        place.LocalScale = plan.Scale ?? place.LocalScale;
        if (plan.Rect is null)
            return true;
        if (place is not RectTransform rect)
            return false;
        plan.Rect.Apply(rect);
        return true;
    }

    // Objects that name no layer take that of the object above.
    private static int GetInheritedLayer(SceneObject? parent, SceneObject child) => child.Layer == 0 && parent is not null ? parent.Layer : child.Layer;

    private static void PropagateLayer(SceneObject above)
    {
        for (var child = above.Transform.FirstChild; child is not null; child = child.NextSibling)
        {
            child.SceneObject.Layer = GetInheritedLayer(above, child.SceneObject);
            PropagateLayer(child.SceneObject);
        }
    }

    private SceneObject? FollowPath(SceneObject at, string path)
    {
        var place = at.Transform;
        foreach (var step in path.Split('/'))
            place = step switch
            {
                "." => place,
                ".." => place?.Parent,
                ['#', .. var name] => objectsByOutletOrId.GetValueOrDefault((null, name))?.Transform,
                _ => place?.Find(step),
            };
        return place?.SceneObject;
    }

    /// <param name="lister">The object that lists the outlets at this place; null for a top object, which does so itself.</param>
    private SceneObject CreateObject(ObjectPlan plan, SceneObject? parent, SceneObject? lister)
    {
        var made = FindOrCreateObject(plan, parent);
        made.Name = plan.Name ?? made.Name;
        made.Tag = plan.Tag ?? made.Tag;
        made.Layer = plan.Layer ?? GetInheritedLayer(parent, made);
        made.SetActive(plan.IsActive ?? made.ActiveSelf);
        if (plan.Template is not null)
            PropagateLayer(made);
        if (!TryApplyPlacement(made, plan))
            Report(plan.LineNumber, $"the template of '{made.Name}' has no rectangle; Rect is left out");
        if (plan.Id is not null)
            TryRegisterOutletOrId(null, plan.Id, made, plan.LineNumber);
        foreach (var component in plan.Components)
            FindOrAddComponent(made, component);
        if (plan.OutletName is not null)
            AddOutlet(lister ?? made, plan.OutletName, made, plan.LineNumber);
        foreach (var child in plan.Children)
            CreateObject(child, made, plan.HasOwnOutlets ? made : lister ?? made);
        return made;
    }

    // If the parent's template has already brought an object of this name, the element changes that object; otherwise it adds a new one.
    private SceneObject FindOrCreateObject(ObjectPlan plan, SceneObject? parent)
    {
        if (plan.Template is null && plan.Name is not null && parent?.Transform.Find(plan.Name)?.SceneObject is { } present && !addedObjects.Contains(present))
            return present;
        var made = plan.Template is not null && LoadAssetOrPlaceholder(plan.Template) is SceneObject template
            ? ObjectCloner.CloneDetached(template)
            : SceneObject.CreateTemplate("Object", plan.Rect is not null);
        addedObjects.Add(made);
        parent?.Transform.AddChildSilently(made.Transform);
        return made;
    }

    private void FindOrAddComponent(SceneObject target, ComponentPlan plan) => CallSafely(plan, () =>
    {
        // A graphic cannot be drawn without a rectangle. The object also has none if its template could not be read.
        if (target.Transform is not RectTransform && plan.Type.IsAssignableTo(typeof(Graphic)))
        {
            Report(plan.LineNumber, $"'{target.Name}' needs a Rect for its {plan.Type.Name}");
            return;
        }

        // If a template has already brought a component of this class, the first element for the class changes that component; further elements add new ones.
        var component = target.GetComponent(plan.Type);
        if (component is null || unfilledComponents.Exists(other => other.Component == component))
            component = target.AddComponent(plan.Type);
        component.Enabled = plan.IsEnabled ?? component.Enabled;
        unfilledComponents.Add((component, plan));
    });

    private void AddOutlet(SceneObject lister, string name, SceneObject target, int line)
    {
        if (!TryRegisterOutletOrId(lister.Transform.Parent is null ? null : lister, name, target, line))
            return;
        var outlets = lister.GetComponent<Outlets>() ?? (Outlets)lister.AddComponent(TemplateClasses.OutletsClass);
        outlets.Set(name, target);
    }

    private bool TryRegisterOutletOrId(SceneObject? cell, string name, SceneObject target, int line)
    {
        if (objectsByOutletOrId.TryAdd((cell, name), target) || objectsByOutletOrId[(cell, name)] == target)
            return true;
        Report(line, $"two objects are named '{name}' by Outlet or Id; the first one counts");
        return false;
    }

    private void FillFields()
    {
        foreach (var (component, plan) in unfilledComponents)
            CallSafely(plan, () => PlannedField.FillFields(component, plan.Fields, this, component.SceneObject));
        foreach (var (component, plan) in unfilledComponents)
            Inspect(component, plan.LineNumber);
    }

    // The constructors of the game's components run here; if one fails, only its own component is missing.
    private void CallSafely(ComponentPlan plan, Action make)
    {
        try
        {
            make();
        }
        catch (Exception failure)
        {
            Report(plan.LineNumber, $"{plan.Type.Name} cannot be made: {(failure.InnerException ?? failure).Message}");
        }
    }

    private void Report(int line, string problem) => data.Report(new ContentProblem(data.File, line, problem));
}
