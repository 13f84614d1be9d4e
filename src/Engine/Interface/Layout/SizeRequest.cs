namespace Pavik.Engine;

/// <summary>The sizes for which an object's components together ask along one axis.</summary>
internal readonly record struct SizeRequest(float Min, float Preferred, float Flexible)
{
    public static SizeRequest Of(RectTransform rect, int axis)
    {
        HighestPriorityRequest min = default, preferred = default, flexible = default;
        foreach (var component in rect.SceneObject.Components)
        {
            if (component is not ILayoutElement element || !component.Enabled || component.IsDestroyed)
                continue;
            var priority = element.LayoutPriority;
            min.Offer(axis == 0 ? element.MinWidth : element.MinHeight, priority);
            preferred.Offer(axis == 0 ? element.PreferredWidth : element.PreferredHeight, priority);
            flexible.Offer(axis == 0 ? element.FlexibleWidth : element.FlexibleHeight, priority);
        }

        return new SizeRequest(min.Value, Math.Max(min.Value, preferred.Value), flexible.Value);
    }

    /// <summary>The wish of the highest priority, and among equal priorities the largest; 0 when no component has a wish.</summary>
    private struct HighestPriorityRequest
    {
        private int priority;
        private bool hasRequest;

        public float Value { get; private set; }

        public void Offer(float value, int from)
        {
            if (value < 0 || (hasRequest && from < priority))
                return;
            Value = hasRequest && from == priority ? Math.Max(Value, value) : value;
            priority = from;
            hasRequest = true;
        }
    }
}
