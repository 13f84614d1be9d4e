namespace Ferrox;

/// <summary>An invisible image that is only clicked inside the polygon of the collider on its object.</summary>
public sealed class UIPolygonImage : Image
{
    private PolygonCollider? areaPolygon;

    public PolygonCollider? Polygon => areaPolygon.IsAlive() ? areaPolygon : areaPolygon = GetComponent<PolygonCollider>();

    public override bool IsHit(Vector2 localPoint)
    {
        var place = Transform.ToWorldPoint(new Vector3(localPoint, 0));
        return Polygon?.ContainsPoint(new Vector2(place.X, place.Y)) == true;
    }

    protected override void BuildMesh(UiMesh mesh) { }
}
