using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Engine.Drawing;

// What makes up a whole picture, and the preparation of the next ones.
internal sealed partial class GpuPainter
{
    private readonly FieldRenderer _field = new();
    private readonly CanvasPainter _single = new();
    private int _shadingsReady;

    /// <summary>Draws the field and then the canvas, every picture at its exact size.</summary>
    public void PaintFrame()
    {
        _picture++;
        Begin();
        PrepareShading();
        Guard.Run(static painter => painter._field.Paint(painter, CanvasRoot.FindOpening()), this, _field);
        Guard.Run(CanvasRoot.PaintAll, (Painter)this, "The canvas");
        End();
    }

    /// <summary>The same for a running window, where a picture that changes its size may be soft for a moment.</summary>
    public void PaintLiveFrame()
    {
        _atlas.AllowsStandIns = true;
        PaintFrame();
        _atlas.AllowsStandIns = false;
    }

    /// <summary>Draws one widget and nothing else.</summary>
    public void PaintAlone(Widget widget)
    {
        _picture++;
        _atlas.AllowsStandIns = true;
        Begin();
        Guard.Run(static it => it.Painter._single.Paint(it.Widget, it.Painter), (Painter: this, Widget: widget), widget);
        End();
        _atlas.AllowsStandIns = false;
    }

    /// <summary>Has workers begin with the pictures of a coming frame, all at once, and draws nothing.</summary>
    public void OrderPictures(List<Widget> panels)
    {
        (_atlas.AllowsStandIns, _looksAhead) = (true, true);
        Begin();
        Guard.Run(static painter => painter._field.Paint(painter), this, _field);
        foreach (var panel in panels)
        {
            Guard.Run(static it => it.Painter._single.Paint(it.Panel, it.Painter), (Painter: this, Panel: panel), panel);
        }

        End();
        (_atlas.AllowsStandIns, _looksAhead) = (false, false);
    }

    /// <summary>Has the driver make the first texture page and compile its shaders; it does not touch the stage.</summary>
    public void WarmUp()
    {
        var pixel = new Rect(0, 0, 1, 1);
        _batcher.SetClip(pixel, 0);
        FillSolid(pixel, Matrix3x2.Identity, Xna.Color.Black, Xna.Color.Black);
        End();
    }

    public void Begin()
    {
        _atlas.BeginFrame();
        var backdrop = Screen.Backdrop;
        device.Clear(ClearOptions.Target | ClearOptions.Stencil, new Xna.Color(backdrop.R, backdrop.G, backdrop.B), 1, 0);
        _toWindow = Matrix3x2.CreateScale(Screen.Scale) * Matrix3x2.CreateTranslation(Screen.Frame.Min);
        (Transform, Alpha, Grey, Flash, Additive) = (Matrix3x2.Identity, 1, false, 0, false);
        _outerClips.Clear();
        PaintSide(Screen.Frame with { X = 0, Width = Screen.Frame.X });
        PaintSide(Screen.Frame with { X = Screen.Frame.MaxX, Width = Screen.WindowSize.X - Screen.Frame.MaxX });
        UseClip(new Clipping(WholePixels(Screen.Frame), 0));
    }

    public void End()
    {
        _atlas.Upload();
        _batcher.Send();
    }

    // The driver compiles a way of drawing when it is first used, which can take a whole frame. So a running
    // window uses each once under the street, in a frame with little else to do, before a view needs it.
    private void PrepareShading()
    {
        if (_shadingsReady == 2 || _atlas is not { AllowsStandIns: true, IsCalm: true })
        {
            return;
        }

        var pixel = new Rect(0, 0, 1, 1);
        Grey = _shadingsReady++ > 0;
        Fill(pixel, 0, Color.Black, Color.Black);
        PushClip(pixel, radius: 1);
        Fill(pixel, 0, Color.Black, Color.Black);
        PopClip();
        Grey = false;
    }

    private void PaintSide(Rect strip)
    {
        if (strip.Width < 1 || Screen.PaintSide is not { } paint)
        {
            return;
        }

        UseClip(new Clipping(WholePixels(strip), 0));
        paint(this, new Rect(Screen.FromWindow(strip.Min), strip.Size / Screen.Scale));
    }
}
