/*
 * Tests how the camera glides, follows, shakes and hides layers in a running level. The
 * constructor waits for the hero and pauses the fight, then each test gives orders to
 * CameraControl or the culling mask and reads the result from GameCamera. Moves show on the node
 * of GameCamera, shaking on the node of the lens inside it, so the two can be checked apart.
 */
namespace Game.Tests;

public sealed class CameraTests : LevelTest
{
    public CameraTests()
    {
        Game.Until(() => Battlefield.Role != null, "the hero");
        TestGame.PauseFight();
    }

    private static CameraControl Control => CameraControl.GetInstance();

    private static Vector2 Place => GameCamera.GetInstance().Node.Position;

    [Fact]
    public void AGlideReportsWhenItArrivesOrIsCutShortButNotWhenItIsReplaced()
    {
        List<string> reports = [];
        // Targets move the camera sideways only. The height of 9 asked for below must have no
        // effect.
        var height = Place.Y;
        Control.LookAtSmooth(new Vector2(5, 9), 1, () => reports.Add("replaced"));
        // Replaces the glide above before it has moved, so the first callback must stay silent.
        Control.LookAtSmooth(new Vector2(10, 9), 0, () => reports.Add("arrived"));
        Game.Play(0.2);
        Assert.Equal(new Vector2(10, height), Place);

        Control.LookAtSmooth(new Vector2(20, 9), 5, () => reports.Add("cut short"));
        // A direct look ends the glide and calls its callback at once, before another frame is
        // played.
        Control.LookAt(new Vector2(3, 9));
        Assert.Equal(["arrived", "cut short"], reports);
        Game.Play(0.2);
        Assert.Equal(new Vector2(3, height), Place);
    }

    [Fact]
    public void ItFollowsAUnitWithoutShakingUntilTheUnitIsGone()
    {
        var unit = Units.GenerateSprite(50001)!;
        Control.LookAtSmooth(unit, 0.2f, null);
        unit.go.Position = new Vector2(30, 0);
        Game.Play(0.3);
        unit.go.Position = new Vector2(40, 0);
        Game.Host.Step(2);
        // A shake is refused while the camera follows a unit, and accepted once that unit has been
        // removed.
        Control.Shake(1, 10);
        Assert.Equal((40, false), (Place.X, Control.IsShaking));

        Units.RemoveSprite(unit.SpriteID);
        Game.Host.Step(2);
        Control.Shake(1, 10);
        Assert.True(Control.IsShaking);

        Game.Play(0.1);
        Control.Reset();
        Assert.Equal(Vector2.Zero, GameCamera.GetInstance().Camera.Node.Position);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ThePictureShakesOnlyWhileTheSettingIsOn(bool isOn)
    {
        SettingProxy.GetInstance().SetSettingValue(GameConstants.SETTING_TYPE_SCREEN_SHAKE, isOn);
        var lens = GameCamera.GetInstance().Camera.Node;
        Control.Shake(0.5f, 20);
        Game.Play(0.1);
        Assert.Equal(isOn, lens.LocalPosition != Vector2.Zero);

        // Together with the 0.1 seconds above this outlasts the shake of 0.5, so the lens must be
        // back at its centre.
        Game.Play(0.5);
        Assert.Equal(Vector2.Zero, lens.LocalPosition);
    }

    [Fact]
    public void ALayerStaysHiddenUntilItsLastHolderLetsGo()
    {
        const CameraDisableCullingMask.HideFlags flag = CameraDisableCullingMask.HideFlags.EffectImportant;
        Node[] holders = [new Node(), new Node()];
        Array.ForEach(holders, holder => holder.Add(new CameraDisableCullingMask { Flag = flag }));
        // One holder is switched off, but the other still hides the layer. Only when that one is
        // destroyed do all layers show again.
        holders[0].Active = false;
        Assert.Equal(~CameraDisableCullingMask.GetLayer(flag), GameCamera.GetInstance().Camera.CullingMask);

        holders[1].DestroyNow();
        Assert.Equal(Layers.All, GameCamera.GetInstance().Camera.CullingMask);
    }
}
