namespace Game.Assets;

/// <summary>Stands for the particle emitter of a node.</summary>
public sealed class AsyncParticleSystem(AsyncGameObject owner) : AsyncComponent<ParticleEmitter>(owner)
{
    public void SetParticleColor(Color color) => Call(static (it, color) => it.Color = color, color);

    public void Play() => Call(
        static (it, _) =>
        {
            if (!it.IsPlaying)
            {
                it.Play();
            }
        },
        this);

    public void Stop() => Call(static (it, _) => it.Stop(), this);

    /// <summary>Seconds, or the largest number if there is no end to it or it is not known yet.</summary>
    public float GetLifeTime() => Component is { Loops: false } emitter ? emitter.Duration : float.MaxValue;
}
