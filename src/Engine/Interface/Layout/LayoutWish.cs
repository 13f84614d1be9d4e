namespace Pavik.Engine;

/// <summary>The sizes for which an object's components together ask along one axis.</summary>
internal readonly record struct LayoutWish(float Min, float Preferred, float Flexible)
{
    public static LayoutWish Of(RectTransform rect, int axis)
    {
        Strongest min = default, preferred = default, flexible = default;
        foreach (var component in rect.SceneObject.Components)
        {
            if (component is not ILayoutElement element || !component.Enabled || component.IsDestroyed)
                continue;
            var priority = element.LayoutPriority;
            min.Offer(axis == 0 ? element.MinWidth : element.MinHeight, priority);
            preferred.Offer(axis == 0 ? element.PreferredWidth : element.PreferredHeight, priority);
            flexible.Offer(axis == 0 ? element.FlexibleWidth : element.FlexibleHeight, priority);
        }

        return new LayoutWish(min.Value, Math.Max(min.Value, preferred.Value), flexible.Value);
    }

    /// <summary>The wish of the highest priority, and among equal priorities the largest; 0 when no component has a wish.</summary>
    private struct Strongest
    {
        private int priority;
        private bool isSet;

        public float Value { get; private set; }

        public void Offer(float value, int from)
        {
            if (value < 0 || (isSet && from < priority))
                return;
            Value = isSet && from == priority ? Math.Max(Value, value) : value;
            priority = from;
            isSet = true;
        }
    }
}
