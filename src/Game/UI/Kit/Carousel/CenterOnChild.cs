using System.Globalization;

namespace Proj_pavik;

/// <summary>Turns the scroll view on the same object into a row that always stops with one element in the centre.</summary>
public sealed class CenterOnChild : Component, IBeginDragListener, IDragListener, IEndDragListener
{
    // The upper limit of loopThreshold and loopSpan.
    private const int MaxElementsAhead = 99;
    private const float SettleTolerance = 1;

    /// <summary>The speed of the movement to the centre, in units per second.</summary>
    public float MoveToCenterSpeed = 10;

    /// <summary>The distance between two elements.</summary>
    public float Xoffset = 200;

    public SideType sideType = SideType.OutSide;

    /// <summary>How many elements are visible at each side of the centre; used by the elements, not by this class.</summary>
    public int SideElementNum = 2;

    /// <summary>How far the player can drag the row beyond its ends, see <see cref="SideType.OutSide"/>.</summary>
    public uint SideOffsetX;

    /// <summary>How far the player must drag the row to reach the next element, as a share of the distance between two elements.</summary>
    public float MoveOffset = 0.95f;

    /// <summary>
    /// How far the row must have moved to go on to the next element when the player lets go, as a share of the distance between two elements.
    /// Above 0.5, it always moves back.
    /// </summary>
    public float BackOffset = 0.5f;

    private ScrollView scrollView = null!;
    private RectTransform[] elements = [];
    private CenterOnChildMoveListener?[] listeners = [];
    private int currentIndex = -1;
    private int settledIndex = -1;
    private int dragStartIndex;
    private bool moving;
    private float targetX;
    private Vector2 lastSeenPos;
    private Vector2 contentPos;

    // Only for endless rows: the elements at the left and the right end.
    // If fewer than loopThreshold elements are left between the centre and an end, loopSpan elements are placed on that side.
    private int leftEnd;
    private int rightEnd;
    private int loopThreshold = 3;
    private int loopSpan = 6;

    private bool dragging;
    private bool towardNext;
    private float dragStartPointerX;
    private float dragPointerX;

    /// <summary>Called with the index of the centred element when the row has stopped, or was laid out.</summary>
    public Action<int>? OnCenterMoveFinish { get; set; }

    public Action? OnStartDragEvent { get; set; }

    public Action? OnEndDragEvent { get; set; }

    private RectTransform Content => scrollView.Content!;

    private float ContentX => Content.AnchoredPosition.X;

    private bool HasCurrentElement => currentIndex >= 0 && currentIndex < elements.Length;

    /// <summary>Returns the remainder of a division by the length. It is never negative: from 0 to length - 1.</summary>
    public static int InRange(int value, int length) => (value % length + length) % length;

    /// <summary>Places the elements side by side, with the one at this index in the centre.</summary>
    public void SetLayout(RectTransform[] newElements, int index)
    {
        elements = newElements;
        listeners = new CenterOnChildMoveListener?[elements.Length];
        for (var i = 0; i < elements.Length; i++)
        {
            var element = elements[i];
            element.Name = i.ToString(CultureInfo.InvariantCulture);
            element.SetParent(Content, keepWorld: false);
            element.SceneObject.SetActive(true);
            element.AnchoredPosition = new Vector2(Xoffset * (0.5f + i - elements.Length * 0.5f), 0);
            listeners[i] = element.GetComponent<CenterOnChildMoveListener>();
        }

        (leftEnd, rightEnd) = (0, elements.Length - 1);
        loopThreshold = Math.Clamp((int)(elements.Length * 0.4f), 1, MaxElementsAhead);
        loopSpan = Math.Clamp((int)(elements.Length * 0.45f), 1, MaxElementsAhead);
        if (elements.Length <= 2 && sideType == SideType.Loop)
            sideType = SideType.NoLimit;
        CenterOn(index);
    }

    /// <summary>Scrolls to the next element, or to the one before. After the last element, the first one follows.</summary>
    public void SetNext(bool next)
    {
        if (elements.Length == 0)
            return;
        towardNext = next;
        currentIndex = InRange(currentIndex + (next ? 1 : -1), elements.Length);
        targetX = -GetPositionX(currentIndex);
        moving = true;
        ClampSides();
    }

    /// <summary>Scrolls to an element. In an endless row, takes the shorter way.</summary>
    public void ScrollTo(int index)
    {
        var steps = index - currentIndex;
        if (sideType == SideType.Loop && Math.Abs(steps) > elements.Length / 2)
            steps -= Math.Sign(steps) * elements.Length;
        for (; steps != 0; steps -= Math.Sign(steps))
            SetNext(steps > 0);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        OnStartDragEvent?.Invoke();
        moving = false;
        dragStartIndex = settledIndex;
        dragging = true;
        dragStartPointerX = pointer.Position.X;
    }

    /// <summary>Follows a drag of the scroll view. One drag moves the row by one element at most.</summary>
    public void OnDrag(PointerEvent pointer)
    {
        if (dragStartIndex < 0 || dragStartIndex >= elements.Length)
            return;
        var offset = GetPositionX(dragStartIndex) + ContentX;
        if (MathF.Abs(offset) >= Xoffset)
            Content.AnchoredPosition = new Vector2(MathF.CopySign(Xoffset, offset) - GetPositionX(dragStartIndex), 0);
        targetX = TargetFromDrag();
        dragPointerX = pointer.Position.X;
        ClampSides();
    }

    public void OnEndDrag(PointerEvent pointer) => EndDrag();

    protected override void OnCreated()
    {
        scrollView = GetComponent<ScrollView>()!;
        scrollView.Movement = ScrollMovement.Unrestricted;
        scrollView.HasInertia = false;
        // The mouse wheel would leave the row between two elements.
        scrollView.WheelStep = 0;
    }

    protected override void OnFrame()
    {
        if (moving)
            MoveTowardCenter();
        var position = Content.AnchoredPosition;
        if (Vector2.DistanceSquared(position, lastSeenPos) < 1e-10f)
            return;
        NotifyListeners();
        lastSeenPos = position;
    }

    // A window that opens may hide the row during a drag, and then OnEndDrag is never called.
    protected override void OnDisabled()
    {
        if (dragging)
            EndDrag();
    }

    private float GetPositionX(int index) => elements[index].AnchoredPosition.X;

    private void CenterOn(int index)
    {
        currentIndex = settledIndex = Math.Min(Math.Max(index, 0), elements.Length - 1);
        moving = false;
        if (elements.Length == 0)
        {
            Log.Error("CenterOnChild Leng is Zero");
            OnCenterMoveFinish?.Invoke(currentIndex);
            return;
        }

        targetX = -GetPositionX(currentIndex);
        contentPos = lastSeenPos = Content.AnchoredPosition = new Vector2(targetX, Content.AnchoredPosition.Y);
        OnCenterMoveFinish?.Invoke(currentIndex);
        CheckLoop(forced: true);
        NotifyListeners();
    }

    private void MoveTowardCenter()
    {
        var step = MoveToCenterSpeed * Time.Delta;
        contentPos.X = MathF.Abs(targetX - lastSeenPos.X) < step ? targetX : contentPos.X + MathF.CopySign(step, targetX - lastSeenPos.X);
        Content.AnchoredPosition = contentPos;
        if (MathF.Abs(contentPos.X - targetX) >= SettleTolerance)
            return;
        moving = false;
        settledIndex = currentIndex;
        OnCenterMoveFinish?.Invoke(currentIndex);
    }

    private void EndDrag()
    {
        contentPos = Content.AnchoredPosition;
        SettleOnRelease();
        OnEndDragEvent?.Invoke();
        moving = true;
        dragging = false;
    }

    private float TargetFromDrag()
    {
        var offset = GetPositionX(currentIndex) + ContentX;
        var threshold = MoveOffset * Xoffset;
        if (MathF.Abs(offset) >= threshold)
        {
            var next = currentIndex - (int)((offset + MathF.CopySign(threshold, offset)) / Xoffset);
            currentIndex = sideType == SideType.Loop ? InRange(next, elements.Length) : Math.Clamp(next, 0, elements.Length - 1);
        }

        return -GetPositionX(currentIndex);
    }

    private void SettleOnRelease()
    {
        if (!HasCurrentElement)
            return;
        var offset = GetPositionX(currentIndex) + ContentX;
        if (BackOffset <= 0.5f && MathF.Abs(offset) > BackOffset * Xoffset)
            currentIndex = InRange(currentIndex + (offset > 0 ? -1 : 1), elements.Length);
        targetX = -GetPositionX(currentIndex);
    }

    private void ClampSides()
    {
        if (sideType == SideType.Loop)
        {
            CheckLoop(forced: false);
            return;
        }

        if (sideType == SideType.NoLimit)
            return;
        var limit = sideType == SideType.OutSide ? SideOffsetX : 0f;
        if (currentIndex == 0 && ContentX > targetX + limit)
            SetContentX(targetX + limit);
        else if (currentIndex == elements.Length - 1 && ContentX < targetX - limit)
            SetContentX(targetX - limit);
    }

    private void SetContentX(float x)
    {
        contentPos.X = x;
        Content.AnchoredPosition = contentPos;
    }

    // Moves elements from one end of an endless row to the other before that end comes into view.
    private void CheckLoop(bool forced)
    {
        if (sideType != SideType.Loop)
            return;
        try
        {
            if (dragging)
                towardNext = dragPointerX < dragStartPointerX;
            if ((forced || !towardNext) && (forced || InRange(currentIndex - leftEnd, elements.Length) < loopThreshold))
            {
                PositionElementsBeside(-1);
                leftEnd = InRange(currentIndex - loopSpan, elements.Length);
                rightEnd = InRange(leftEnd - 1, elements.Length);
            }

            if ((forced || towardNext) && (forced || InRange(rightEnd - currentIndex, elements.Length) < loopThreshold))
            {
                PositionElementsBeside(1);
                rightEnd = InRange(currentIndex + loopSpan, elements.Length);
                leftEnd = InRange(rightEnd + 1, elements.Length);
            }
        }
        catch (Exception)
        {
            Log.Error($"CheckLoop Error:{currentIndex}--{elements.Length}");
        }

        NotifyListeners();
    }

    /// <param name="side">-1 for the left side, 1 for the right side.</param>
    private void PositionElementsBeside(int side)
    {
        var centre = GetPositionX(currentIndex);
        for (var distance = loopSpan; distance > 0; distance--)
        {
            var element = elements[InRange(currentIndex + side * distance, elements.Length)];
            element.AnchoredPosition = new Vector2(centre + side * distance * Xoffset, 0);
            element.MoveToLastSibling();
        }
    }

    private void NotifyListeners()
    {
        if (!HasCurrentElement)
            return;
        // The element in the centre is drawn above its neighbours.
        elements[currentIndex].MoveToLastSibling();
        for (var i = 0; i < elements.Length; i++)
            listeners[i]?.OnScrollView((GetPositionX(i) + ContentX) / Xoffset);
    }
}
