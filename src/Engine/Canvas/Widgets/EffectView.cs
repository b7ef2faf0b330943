/*
 * Hangs a particle emitter on a child node and moves that node to the middle of the content area
 * whenever children are arranged. Setting the effect loads it and starts it if it loops or plays
 * automatically, while being built or changing activity starts it only under AutoPlay.
 */
namespace Engine.Canvas;

/// <summary>A particle effect around the middle of the rectangle; one that loops plays by itself.</summary>
public class EffectView : Widget
{
    public EffectView() => Emitter = new Node("Emitter", this).Add(new ParticleEmitter { Unscaled = true });

    public ParticleEmitter Emitter { get; }

    public string Effect
    {
        get;
        set
        {
            field = value;
            Emitter.Stop(clear: true);
            // An empty name, or a load that returns false, leaves the emitter stopped and cleared
            // by the line above.
            if (value != "" && Emitter.Load(value) && (Emitter.Loops || AutoPlay))
            {
                Emitter.Play();
            }
        }
    } = "";

    /// <summary>Plays the effect each time the widget appears.</summary>
    public bool AutoPlay { get; set; }

    public Color Color
    {
        get => Emitter.Color;
        set => Emitter.Color = value;
    }

    public bool IsPlaying => Emitter.IsPlaying;

    public void Play() => Emitter.Play();

    public void Stop() => Emitter.Stop(clear: true);

    protected internal override void OnBuilt() => PlayIfAutomatic();

    protected override void OnActiveInTreeChanged()
    {
        base.OnActiveInTreeChanged();
        PlayIfAutomatic();
    }

    protected override void ArrangeChildren(Rect area)
    {
        base.ArrangeChildren(area);
        // The node is placed from the widget's origin, so the corner of LocalRect is added to the
        // area's middle.
        Emitter.Node.LocalPosition = LocalRect.Min + area.Center;
    }

    private void PlayIfAutomatic()
    {
        if (AutoPlay && ActiveInTree)
        {
            Play();
        }
    }
}
