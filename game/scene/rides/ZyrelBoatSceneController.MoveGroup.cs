namespace Zyrel;

public sealed partial class ZyrelBoatSceneController
{
    /// <summary>One row of scenery, such as a row of waves.</summary>
    public sealed class MoveGroup : SceneryRow
    {
        /// <summary>How high it rises and sinks, and how quickly.</summary>
        public float yWiggleDistance = 1;
        public float yWiggleSpeed = 1;

        private readonly float yWiggleInitPhase = Chance.Part();

        public float multipliedLength => length * speedMultiplier;

        public float GetWiggleY(float t, float phaseOffset) =>
            yWiggleDistance * (Noise.At(1, yWiggleSpeed * t * speedMultiplier + yWiggleInitPhase + phaseOffset) - 0.5f);

        protected override float Spacing => multipliedLength;

        protected override void OnAdded(SceneObject piece, bool isCopy)
        {
            if (isCopy) piece.Transform.LocalScale = Vector3.One;
        }

        protected override void OnMoved(SceneObject piece) =>
            piece.Transform.LocalPosition = piece.Transform.LocalPosition with { Y = GetWiggleY((float)Clock.SceneTime, 0) };
    }

    /// <summary>One boat that goes up and down with the waves.</summary>
    public sealed class NpcTrailGroup
    {
        public Transform boatTransform;

        /// <summary>The row of waves that it lies on; below 0 none.</summary>
        public int refMoveGroupIndex = -1;
        public float yOffsetAmp;

        /// <summary>How quickly it bobs, as an angle a second.</summary>
        public float yOffsetFreq;
        public float yOffsetPhase;

        private float initYOffsetFreq;
        private float currentBX;
        private MoveGroup? refMoveGroup;

        public void Init() => (currentBX, initYOffsetFreq) = (0, yOffsetFreq);
        public void SetRefMoveGroup(MoveGroup? group) => refMoveGroup = group;
        public void SetYOffsetFreqMultiplier(float multiplier) => yOffsetFreq = initYOffsetFreq * multiplier;

        public void UpdateMove()
        {
            currentBX += yOffsetFreq * Clock.Delta;
            var height = (refMoveGroup?.GetWiggleY((float)Clock.SceneTime, 0) ?? 0) + MathF.Sin(currentBX + yOffsetPhase) * yOffsetAmp;
            boatTransform.LocalPosition = boatTransform.LocalPosition with { Y = height };
        }
    }
}
