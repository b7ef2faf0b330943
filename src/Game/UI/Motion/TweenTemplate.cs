/*
 * Builds tweens out of the node's own tween methods and returns them without keeping any state.
 * Scale and Turn fix linear easing for the recipes built on them, and Forever chains steps into a
 * sequence that repeats without end. Several recipes read the node's position, scale or rotation,
 * or set its scale, at the moment of the call, so call them when the motion is due and not in
 * advance.
 */
namespace Game.UI;

/// <summary>Recipes for common motions; the caller owns the tween that each answers. Positions are world positions.</summary>
public static class TweenTemplate
{
    private const float ParabolaHeight = 5;

    public static Tween MoveToOutSin(Node node, Vector2 toPos, float time) => node.TweenPosition(toPos, time).WithEase(Ease.OutSine);

    public static Tween MoveTo(Node node, Vector2 toPos, float time) => node.TweenPosition(toPos, time).WithEase(Ease.Linear);

    /// <summary>Moves along a curve that bulges upwards by one field unit.</summary>
    public static Tween MoveBezierTo(Node node, Vector2 toPos, float time)
    {
        // Y grows downwards on the canvas and upwards on the field, hence the sign. Both control
        // points get the lift: from (0, 0) to (10, 0) on the field they are (2, 1) and (8, 1).
        var lift = new Vector2(0, node.OnCanvas ? -Visual.PixelsPerUnit : 1);
        return node.TweenCurve(
            Vector2.Lerp(node.Position, toPos, 0.2f) + lift, Vector2.Lerp(node.Position, toPos, 0.8f) + lift, toPos, time);
    }

    /// <summary>Swings between two ends at constant speed, starting from where the node stands.</summary>
    public static Tween MoveLoop(Node node, Vector2 fromPos, Vector2 toPos, float time)
    {
        // The first leg gets only its share of the time, so that the speed stays even. With ends
        // at 0 and 10, the node at 4 and a time of 2, the legs last 1.2, 2 and 0.8. The node must
        // stand between the ends, and the ends must differ.
        var first = time * Vector2.Distance(node.Position, toPos) / Vector2.Distance(fromPos, toPos);
        return Forever(MoveTo(node, toPos, first), MoveTo(node, fromPos, time), MoveTo(node, node.Position, time - first));
    }

    /// <summary>
    /// The time covers the way there and back, so one way gets half.
    /// </summary>
    public static Tween MoveLoop(Node node, Vector2 toPos, float time) =>
        MoveTo(node, toPos, time / 2).WithLoops(Tween.Forever, LoopKind.Yoyo);

    public static Tween ScaleLoopFromCenter(Node node, float originScale, float minScale, float maxScale, float time)
    {
        node.SetScale(originScale);
        // One round lasts twice the given time: half to the maximum, a whole one down to the
        // minimum, half back to the origin.
        return Forever(Scale(node, maxScale, time / 2), Scale(node, minScale, time), Scale(node, originScale, time / 2));
    }

    /// <summary>
    /// Here the time is that of one way, unlike in the yoyo MoveLoop.
    /// </summary>
    public static Tween ScaleLoop(Node node, float originScale, float toScale, float time)
    {
        node.SetScale(originScale);
        return Scale(node, toScale, time).WithLoops(Tween.Forever, LoopKind.Yoyo);
    }

    /// <summary>
    /// The last step takes no time and sets the final scale, wherever the yoyo before it left the
    /// node. An empty list of scales throws at scales[^1].
    /// </summary>
    public static Tween ScaleYoyoSequence(Node node, float time, int loopTimes, params float[] scales) =>
        Tween.Sequence(
            [.. scales.Select(scale => node.TweenScale(scale, time).WithLoops(loopTimes, LoopKind.Yoyo)), node.TweenScale(scales[^1], 0)]);

    /// <summary>
    /// Zip pairs by index and stops at the shorter array, so surplus scales or times are dropped.
    /// </summary>
    public static Tween ScaleSequence(Node node, float[] times, float[] scales) => Tween.Sequence([.. scales.Zip(times, node.TweenScale)]);

    /// <summary>
    /// The other axis is read while the sequence is built, so each step keeps the Y of that moment.
    /// </summary>
    public static Tween ScaleXSequence(Node node, float[] times, float[] scales) =>
        Tween.Sequence([.. scales.Zip(times, (scale, time) => node.TweenScale(node.LocalScale with { X = scale }, time))]);

    /// <summary>Scales several nodes, one after the other.</summary>
    public static Tween Scale4MultiTransform(IEnumerable<(Node Target, float Duration, Vector2 Scale)> entries) =>
        Tween.Sequence([.. entries.Select(entry => entry.Target.TweenScale(entry.Scale, entry.Duration))]);

    /// <summary>
    /// The maximum and minimum are factors of the origin: with 2, 1.2 and 1 the node grows from 0
    /// to 2.4, waits, and settles at 2.
    /// </summary>
    public static Tween ScaleZoomInOut(Node node, float origin, float max, float maxTime, float waitTime, float min, float minTime)
    {
        node.SetScale(0);
        return Tween.Sequence(Scale(node, origin * max, maxTime), Tween.Timer(waitTime), Scale(node, origin * min, minTime));
    }

    public static Tween PosShake(Node node, float duration) => node.Shake(new Vector2(0.25f, 0.1f), duration, vibrato: 100);

    public static Tween RotationYoyo(Node node, float maxDegree, float minDegree, float duration) =>
        Forever(Turn(node, maxDegree, duration / 2), Turn(node, minDegree, duration), Turn(node, node.LocalRotation, duration / 2));

    public static Tween FadeLoop(Node node, float duration) => Forever(node.TweenAlpha(0, duration / 2), node.TweenAlpha(1, duration / 2));

    public static Tween Parabola(Node node, Vector2 targetPos, float time) =>
        node.TweenArc(targetPos, ParabolaHeight, time).WithEase(Ease.Linear);

    /// <summary>
    /// Mirrored Y axes turn the sense of rotation round: clockwise is 360 on the canvas and -360 on
    /// the field.
    /// </summary>
    public static Tween SpinAroundLoop(Node node, float time, int loopTimes, bool isClosewise) =>
        Turn(node, isClosewise == node.OnCanvas ? 360 : -360, time).WithLoops(loopTimes);

    private static Tween Scale(Node node, float scale, float time) => node.TweenScale(scale, time).WithEase(Ease.Linear);

    private static Tween Turn(Node node, float degrees, float time) => node.TweenRotation(degrees, time).WithEase(Ease.Linear);

    private static Tween Forever(params ReadOnlySpan<Tween> steps) => Tween.Sequence(steps).WithLoops(Tween.Forever);
}
