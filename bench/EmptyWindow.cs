using Microsoft.Xna.Framework;

namespace Bench;

/// <summary>What any game has to pay for: a window of one colour.</summary>
internal sealed class EmptyWindow : Microsoft.Xna.Framework.Game
{
    private readonly Action<EmptyWindow> _shown;

    public EmptyWindow(Action<EmptyWindow> shown)
    {
        _shown = shown;
        _ = new GraphicsDeviceManager(this) { PreferredBackBufferWidth = 540, PreferredBackBufferHeight = 960 };
    }

    protected override void Draw(GameTime gameTime) => GraphicsDevice.Clear(Microsoft.Xna.Framework.Color.Black);

    protected override void EndDraw()
    {
        base.EndDraw();
        _shown(this);
    }
}
