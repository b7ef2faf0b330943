namespace Engine.Animation;

/// <summary>A track tied to one bone of one figure, with the bone's swing and the figure's facing folded into a factor.</summary>
internal readonly record struct BoundTrack(int Bone, Track Track, float Factor)
{
    public void Apply(float time, Span<Pose> poses) => poses[Bone].Apply(Track.Channel, Track.Evaluate(time) * Factor);
}
