/*
 * Keeps landed bullets in one stack per kind; a taken bullet may still carry its last flight's
 * state, so Begin and Launch must run before it is used.
 */
namespace Game.Battle;

/// <summary>The bullets that have landed, ready to be fired again.</summary>
public sealed class BulletPool : SingletonObject<BulletPool>
{
    private readonly Stack<Bullet> _common = [];
    private readonly Stack<Bullet> _smart = [];

    public Bullet Take(bool smart)
    {
        if ((smart ? _smart : _common).TryPop(out var bullet))
        {
            return bullet;
        }

        return smart ? new SmartBullet() : new CommonBullet();
    }

    public void Put(Bullet bullet) => (bullet is SmartBullet ? _smart : _common).Push(bullet);
}
