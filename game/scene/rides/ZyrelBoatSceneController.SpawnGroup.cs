using System.Collections;

namespace Zyrel;

public sealed partial class ZyrelBoatSceneController
{
    /// <summary>Something that comes by again and again: rocks, lighthouses.</summary>
    public sealed class SpawnGroup
    {
        /// <summary>Never seen itself; all others are made like it.</summary>
        public SceneObject template;

        /// <summary>In units a second.</summary>
        public Vector3 speed;
        public Vector3 spawnLocalPosition;

        /// <summary>How far one has gone when the next one comes, and when it is put back.</summary>
        public float intervalDist;
        public float recycleDist;

        private readonly List<SceneObject> instances = [];
        private Routine? spawnRoutine;

        /// <summary>The one that came last, while it is still out.</summary>
        public SceneObject? latestInstance { get; private set; }

        public float CalcIntervalTime() => intervalDist / speed.Length();
        public float CalcRecycleTime() => recycleDist / speed.Length();

        public void Init()
        {
            template.Active = false;
            latestInstance = null;
        }

        public void StartSpawning(Component host)
        {
            StopSpawning(host);
            spawnRoutine = host.Start(Spawn(host));
        }

        /// <summary>Those who are out go on.</summary>
        public void StopSpawning(Component host)
        {
            host.Stop(spawnRoutine);
            spawnRoutine = null;
        }

        public void SpawnSingle(Component host) => host.Start(Pass());

        public void ApplyPositionOffset(Vector3 offset)
        {
            foreach (var instance in instances) instance.Transform.LocalPosition += offset;
        }

        /// <summary>The first child is the dark look, the second one the lit one. Later ones come as the template is.</summary>
        public void SetLighthouseLight(bool on)
        {
            foreach (var lighthouse in instances.Append(template))
            {
                if (lighthouse.Children.Count < 2) continue;
                lighthouse.Children[0].Active = !on;
                lighthouse.Children[1].Active = on;
            }
        }

        private IEnumerator Spawn(Component host)
        {
            // What does not move would heap up.
            if (CalcIntervalTime() is not (> 0 and < float.PositiveInfinity)) yield break;
            var wait = RoutineYields.WaitForSeconds(CalcIntervalTime());
            while (true)
            {
                SpawnSingle(host);
                yield return wait;
            }
        }

        /// <summary>The way of one of them, from when it comes until it is put back.</summary>
        private IEnumerator Pass()
        {
            if (speed == Vector3.Zero) yield break;
            var instance = SpawnInstance();
            var end = Clock.Time + CalcRecycleTime();
            yield return null;
            while (!instance.IsGone && instance.Active && Clock.Time < end)
            {
                instance.Transform.LocalPosition += speed * Clock.Delta;
                yield return null;
            }
            if (latestInstance == instance) latestInstance = null;
            instance.Active = false;
        }

        private SceneObject SpawnInstance()
        {
            var instance = instances.Find(static one => !one.Active);
            if (instance is null) instances.Add(instance = template.Copy());
            instance.Active = true;
            instance.Transform.LocalPosition = spawnLocalPosition;
            return latestInstance = instance;
        }
    }
}
