/*
 * Builds tweens that move, scale, turn or fade a node. Plain changes go through a TweenValue
 * overload, which joins a getter, a setter and a Lerp in a ValueTween. Shaped motions use
 * Tween.Custom, whose outer function reads the start values and returns the function that sets
 * each progress. Creating a tween already registers it for stepping, and its start values stay the
 * same across loops until a replay reads them anew.
 */
namespace Engine.Animation;

/// <summary>Tweens of a node's placement and opacity; each starts from the value the node has when the tween really starts.</summary>
public static class NodeTweens
{
    public static Tween TweenValue<T>(this T node, Func<T, float> get, Action<T, float> set, float to, float seconds)
        where T : Node =>
        new ValueTween<T, float>(node, get, set, float.Lerp, to, seconds);

    public static Tween TweenValue<T>(this T node, Func<T, Vector2> get, Action<T, Vector2> set, Vector2 to, float seconds)
        where T : Node =>
        new ValueTween<T, Vector2>(node, get, set, Vector2.Lerp, to, seconds);

    public static Tween TweenValue<T>(this T node, Func<T, Color> get, Action<T, Color> set, Color to, float seconds)
        where T : Node =>
        new ValueTween<T, Color>(node, get, set, Color.Lerp, to, seconds);

    public static Tween TweenPosition(this Node node, Vector2 to, float seconds) =>
        node.TweenValue(static it => it.Position, static (it, value) => it.Position = value, to, seconds);

    public static Tween TweenLocalPosition(this Node node, Vector2 to, float seconds) =>
        node.TweenValue(static it => it.LocalPosition, static (it, value) => it.LocalPosition = value, to, seconds);

    /// <summary>
    /// Reads the position again in each step and replaces X only, so it can run beside TweenLocalY
    /// without undoing it.
    /// </summary>
    public static Tween TweenLocalX(this Node node, float to, float seconds) =>
        node.TweenValue(static it => it.LocalPosition.X, static (it, x) => it.LocalPosition = it.LocalPosition with { X = x }, to, seconds);

    public static Tween TweenLocalY(this Node node, float to, float seconds) =>
        node.TweenValue(static it => it.LocalPosition.Y, static (it, y) => it.LocalPosition = it.LocalPosition with { Y = y }, to, seconds);

    public static Tween TweenScale(this Node node, Vector2 to, float seconds) =>
        node.TweenValue(static it => it.LocalScale, static (it, value) => it.LocalScale = value, to, seconds);

    public static Tween TweenScale(this Node node, float to, float seconds) => node.TweenScale(new Vector2(to), seconds);

    /// <summary>
    /// Interpolates the plain number and does not look for the shorter way round: from 350 to 10 it
    /// turns back by 340 degrees.
    /// </summary>
    public static Tween TweenRotation(this Node node, float degrees, float seconds) =>
        node.TweenValue(static it => it.LocalRotation, static (it, value) => it.LocalRotation = value, degrees, seconds);

    public static Tween TweenAlpha(this Node node, float to, float seconds) =>
        node.TweenValue(static it => it.Alpha, static (it, value) => it.Alpha = value, to, seconds);

    /// <summary>Moves along a cubic Bezier curve given in world coordinates.</summary>
    public static Tween TweenCurve(this Node node, Vector2 firstHandle, Vector2 secondHandle, Vector2 to, float seconds) =>
        Tween.Custom(node, seconds, () =>
        {
            var from = node.Position;
            return t =>
            {
                var u = 1 - t;
                // The weights add up to 1; halfway they are 1/8, 3/8, 3/8 and 1/8.
                node.Position = u * u * u * from + 3 * u * u * t * firstHandle + 3 * u * t * t * secondHandle + t * t * t * to;
            };
        });

    /// <summary>Moves to a world position in an arc that rises by <paramref name="height"/> on the screen.</summary>
    public static Tween TweenArc(this Node node, Vector2 to, float height, float seconds) =>
        Tween.Custom(node, seconds, () =>
        {
            var from = node.Position;
            var apex = new Vector2(0, node.OnCanvas ? -height : height);
            // The factor 4t(1 - t) is 0 at both ends and 1 halfway, so the lift is gone on
            // arrival.
            return t => node.Position = Vector2.Lerp(from, to, t) + 4 * t * (1 - t) * apex;
        }).WithEase(Ease.Linear);

    /// <summary>Trembles around the present place, fading out; <paramref name="vibrato"/> is the number of swings a second.</summary>
    public static Tween Shake(this Node node, Vector2 strength, float seconds, float vibrato = 10) =>
        Tween.Custom(node, seconds, () =>
        {
            var rest = node.LocalPosition;
            // With reduced motion the tween still runs its full time and completes, but the node
            // stays at rest.
            var reach = Comfort.ReducedMotion ? Vector2.Zero : strength;
            var phase = Rng.Cosmetic.Range(0, MathF.Tau);
            return t =>
            {
                // With the linear ease, t * seconds is the time passed. A swing is half a wave, so
                // 10 swings make 5 full waves.
                var angle = phase + t * seconds * vibrato * MathF.PI;
                // The factor 1 - t reaches 0 at the end, which puts the node back at its rest
                // position.
                node.LocalPosition = rest + reach * (1 - t) * new Vector2(MathF.Sin(angle), MathF.Cos(angle * 1.3f));
            };
        }).WithEase(Ease.Linear);

    /// <summary>Swells to a scale and settles back to 1.</summary>
    public static Tween Pulse(this Node node, float scale = 1.12f, float seconds = 0.2f) =>
        Tween.Custom(node, seconds, () => t => node.SetScale(float.Lerp(1, scale, 4 * t * (1 - t))));

    /// <summary>
    /// The sign sets the direction. Each loop restarts from the same angle, which looks seamless
    /// after 360 degrees; zero leaves the angle alone and ends after one step.
    /// </summary>
    public static Tween Spin(this Node node, float secondsPerTurn) =>
        Tween.Custom(node, Math.Abs(secondsPerTurn), () =>
        {
            var from = node.LocalRotation;
            return t => node.LocalRotation = from + 360 * t * Math.Sign(secondsPerTurn);
        }).WithEase(Ease.Linear).WithLoops(Tween.Forever);

    /// <summary>
    /// Also ends a whole sequence if one of its members moves this node, along with its members for
    /// other nodes.
    /// </summary>
    public static void KillTweens(this Node node, bool complete = false) => Tween.KillAll(node, complete);
}
